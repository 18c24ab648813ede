import { StyleSheet, View } from 'react-native'
import { Fact, type FactProps } from '@/kit/page/Fact'
import { InfoUser } from '@/kit/people/InfoUser'
import type { Id } from '@/services/hr/employee'

/** The fact of a risk ticket: it has its own words for what is missing. */
export const RiskFact = (fact: FactProps) => <Fact missing="Không tìm thấy dữ liệu" {...fact} />

type PeopleProps = { people: { zeniId: Id; name?: string }[] | null | undefined }

/** Names that open their cards, separated by commas. */
export const PeopleFact = ({ label, people }: PeopleProps & { label: string }) => (
  <RiskFact label={label}>
    {!!people?.length && (
      <View style={styles.names}>
        {people.map(({ zeniId, name }, place) => (
          <InfoUser
            key={zeniId}
            zeniId={zeniId}
            fullName={name}
            character={place < people.length - 1 ? ',' : ''}
            textStyleProps={styles.name}
          />
        ))}
      </View>
    )}
  </RiskFact>
)

const styles = StyleSheet.create({ names: { flexDirection: 'row', flexWrap: 'wrap' }, name: { fontSize: 14 } })
