import { useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { useReload } from '../../common/reload'
import { useSearchMode } from '../../common/useSearchMode'
import { withRows } from '../../common/withRows'
import { CardSection } from '../items/CardSection'
import { ItemCertificate } from '../items/ItemCertificate'
import { openCertificate } from '../openEntry'

export default function AllListCertificateScreen({ route: { params } }: ScreenProps<'AllListCertificateScreen'>) {
  const search = useSearchMode('Nhập tên chứng nhận để tìm kiếm')
  const certificates = useLoad(() => VelmoraIc.getAllCertificateList(), [])
  useReload('dashboard', certificates.reload)
  const groups = withRows(certificates, ({ passCertificates, hasNotPassCertificates }) =>
    [
      { id: 'Chứng nhận đã đạt', entries: passCertificates },
      { id: 'Chứng nhận gợi ý', entries: hasNotPassCertificates },
    ]
      .map(({ id, entries }) => ({ id, entries: entries?.filter(({ name }) => searchASCII(name, search.text)) ?? [] }))
      .filter(({ entries }) => entries.length),
  )
  return (
    <Screen title={params?.title ?? 'Chứng nhận của tôi'} bar={search.bar} right={search.button}>
      <PagedList
        list={groups}
        header={search.hits(groups.value?.flatMap(({ entries }) => entries).length ?? 0)}
        emptyIcon="award"
        {...search.empty('Chứng nhận mà bạn đạt được sẽ hiện ở đây.')}
        renderItem={({ id, entries }) => (
          <CardSection
            title={`${id} (${entries.length})`}
            entries={entries}
            renderCard={(item, width) => <ItemCertificate {...{ item, width }} onItemPress={openCertificate} />}
          />
        )}
      />
    </Screen>
  )
}
