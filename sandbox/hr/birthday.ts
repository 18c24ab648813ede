import { birthdayOperations } from '../../src/services/hr/birthday.ts'
import { pageOf } from '../collection.ts'
import { people } from '../company.ts'
import { answer } from '../service.ts'

/** Everybody's comes round every twelve days here, so there is always somebody to congratulate. */
answer(birthdayOperations.listBirthday)(({ from, page }, me) => {
  const day = Date.parse(`${from.replaceAll('/', '-')}T00:00Z`) / 86_400_000
  const born = people
    .all()
    .filter(({ id, subCompanyId }) => subCompanyId === me.selectedCompany && (id + day) % 12 === 0)
  return pageOf(
    born.map(({ id, zeniId, fullName }) => ({ id, zeniId, fullName })),
    { page },
  )
})
