/*
 * Shows the staff directory with a search box, a department menu and a sheet for the person
 * pressed. The search text and the department are state here; a change to either loads the paged
 * list anew. The count of an unfiltered load is kept for the menu, and the person in shown decides
 * whether the sheet is open.
 */
import { useCallback, useState } from 'react'
import { StyleSheet } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { usePagedList } from '@/core/load/usePagedList'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { VelmoraHr } from '@/services/hr'
import type { Contact, CountedDepartment } from '@/services/hr/contacts/directory'
import { EEmployeeWorkingStatus } from '@/services/hr/employee'
import { ContactItem } from './ContactItem'
import { DetailContactModal } from './DetailContactModal'
import { DropdownMenu } from './DropdownMenu'
import { allEmployees, currentEntry } from './departmentEntries'

export default function ContactList() {
  const [query, setQuery] = useState('')
  const [department, setDepartment] = useState<CountedDepartment>(allEmployees)
  // Depends on the department's id rather than the object, so an equal entry in a new object does
  // not reload the list.
  const contacts = usePagedList(
    page => VelmoraHr.getListContact(page, EEmployeeWorkingStatus.working, query, department.id || ''),
    [query, department.id],
  )
  const [countAll, setCountAll] = useState(0)
  const departments = useLoad(async () => dataOf(await VelmoraHr.searchDepartmentsTicketCount(true)), [])
  // Until the departments have loaded, or if that fails, an empty list takes their place.
  const current = currentEntry(departments.value ?? [], countAll, department)
  const keepCountAll = (count = 0) => {
    // Only a count without search text and department is the total of all employees. The first one
    // above 0 is kept, so filtering later does not change it.
    if (!countAll && !query && !department.id) setCountAll(count)
  }
  const [shown, setShown] = useState<Contact>()
  // The empty dependencies keep this function the same between renders, and a state setter is
  // stable too, so the memo of ContactItem can take effect.
  const renderItem = useCallback((user: Contact) => <ContactItem user={user} setVisibleModal={setShown} />, [])

  const nobodyFound = (
    <Text preset="App/Body/14 - Regular">
      Không tìm thấy <Text preset="App/Body/14 - Semi Bold" text={query} /> trong{' '}
      <Text preset="App/Body/14 - Semi Bold" text={current.name} />
    </Text>
  )
  // The searching note needs both a search text and a load under way, so plain loading or a change
  // of department alone does not show it.
  return (
    <Screen
      title="Danh bạ nhân viên"
      isWhite
      tools={
        <>
          <SearchBox value={query} onSearch={setQuery} pause={600} placeholder="Nhập họ tên, Mã NV, SĐT để tìm kiếm" />
          <DropdownMenu departments={departments} countAll={countAll} current={current} onChoose={setDepartment} />
        </>
      }
    >
      <PagedList
        list={contacts}
        renderItem={renderItem}
        onCount={keepCountAll}
        header={
          !!query &&
          contacts.isLoading && <Text preset="App/Body/14 - Semi Bold" style={styles.searching} text="Đang tìm kiếm" />
        }
        emptyIcon="users"
        emptyText={query ? nobodyFound : 'Chưa có nhân viên nào'}
      />
      <DetailContactModal contact={shown} onClose={() => setShown(undefined)} />
    </Screen>
  )
}

const styles = StyleSheet.create({ searching: { textAlign: 'center', paddingBottom: 8 } })
