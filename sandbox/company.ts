import { isSameId } from '../src/core/isSameId.ts'
import { removeAccents } from '../src/core/text/foldText.ts'
import { type Colleague, type Company, EEmployeeWorkingStatus as EStatus } from '../src/services/hr/employee.ts'
import { collection } from './collection.ts'
import { dateAgo } from './time.ts'

/** Somebody who can sign in, with what the services know of their rights. */
export type Person = Colleague & {
  id: number
  /** How the sign-in page introduces them. */
  role: string
  /** Roles that the identity service gives. */
  roles: string[]
  /** The companies they work for, each with the roles it gives them. */
  companies: { id: number; roles: string[] }[]
  selectedCompany: number
  refused?: boolean
  /** Seconds that an access token lives. */
  tokenLife?: number
}

export const organisation = { id: 200000000005, name: 'Tập đoàn An Phú' }

export const companies: Company[] = [
  { id: 11, subCompanyId: 11, name: 'Công ty Cổ phần Bán lẻ An Phú' },
  { id: 12, subCompanyId: 12, name: 'Công ty TNHH Thực phẩm Sông Xanh' },
]

export type SandboxDepartment = {
  id: number
  name: string
  parentId?: number
  companyId: number
  isStore?: boolean
  address?: string
}

const tree: [id: number, name: string, parentId?: number, address?: string][] = [
  [100, 'Khối Văn phòng'],
  [110, 'Phòng Nhân sự', 100],
  [111, 'Tổ Tuyển dụng', 110],
  [112, 'Tổ Tiền lương', 110],
  [120, 'Phòng Công nghệ thông tin', 100],
  [121, 'Tổ Hạ tầng', 120],
  [130, 'Phòng Kế toán', 100],
  [140, 'Phòng Truyền thông nội bộ', 100],
  [200, 'Khối Bán hàng'],
  [210, 'Vùng Miền Nam', 200],
  [211, 'Cửa hàng Lê Lợi', 210, '82 Lê Lợi, Quận 1, TP. Hồ Chí Minh'],
  [212, 'Cửa hàng Phan Xích Long', 210, '215 Phan Xích Long, Phú Nhuận, TP. Hồ Chí Minh'],
  [213, 'Cửa hàng Ninh Kiều', 210, '14 Hai Bà Trưng, Ninh Kiều, Cần Thơ'],
  [220, 'Vùng Miền Bắc', 200],
  [221, 'Cửa hàng Hàng Bông', 220, '57 Hàng Bông, Hoàn Kiếm, Hà Nội'],
  [222, 'Cửa hàng Lạch Tray', 220, '120 Lạch Tray, Ngô Quyền, Hải Phòng'],
  [300, 'Khối Sản xuất'],
  [310, 'Xưởng Long An', 300],
  [311, 'Tổ Đóng gói', 310],
  [320, 'Phòng Chất lượng', 300],
]

export const departments = collection<SandboxDepartment>(() =>
  tree.map(([id, name, parentId, address]) => ({
    id,
    name,
    parentId,
    companyId: id < 300 ? 11 : 12,
    isStore: !!address,
    address,
  })),
)

/** The departments above one, the nearest first. */
export const aboveOf = (id: unknown): SandboxDepartment[] => {
  const parent = departments.find(departments.find(id)?.parentId)
  return parent ? [parent, ...aboveOf(parent.id)] : []
}

/** Whether a department is the wanted one or lies below it. */
export const isWithin = (department: unknown, wanted: unknown) =>
  [department, ...aboveOf(department).map(({ id }) => id)].some(id => isSameId(id, wanted))

/**
 * Whether somebody sees a record in the company for which they work just now. Only who works for several is asked. A
 * record that names no company is the retail company's.
 */
export const isHere = ({ companyId = 11 }: { companyId?: number }, { companies, selectedCompany }: Person) =>
  companies.length < 2 || companyId === selectedCompany

const position = (departmentId: number, jobtitleName: string) => ({
  departmentId,
  departmentName: tree.find(([id]) => id === departmentId)?.[1] ?? '',
  jobtitleId: jobTitles.indexOf(jobtitleName) + 1,
  jobtitleName,
})

export const jobTitles = [
  'Nhân viên bán hàng',
  'Thu ngân',
  'Cửa hàng trưởng',
  'Trưởng phòng Nhân sự',
  'Quản trị hệ thống',
  'Chuyên viên',
  'Kế toán viên',
  'Công nhân đóng gói',
  'Quản lý vùng',
]

type Sample = Partial<Person> & Pick<Person, 'fullName' | 'role'> & { at: [department: number, title: string] }

/** The people that the sign-in page offers. */
const samples: Sample[] = [
  {
    fullName: 'Nguyễn Thị An',
    role: 'Nhân viên cửa hàng',
    at: [211, 'Nhân viên bán hàng'],
    roles: ['employee', 'hr_api.signature.admin'],
  },
  {
    fullName: 'Trần Văn Bình',
    role: 'Cửa hàng trưởng',
    at: [211, 'Cửa hàng trưởng'],
    roles: ['manager', 'hr_api.signature.admin'],
  },
  {
    fullName: 'Lê Thu Hà',
    role: 'Trưởng phòng Nhân sự',
    at: [110, 'Trưởng phòng Nhân sự'],
    roles: ['hr_api.admin'],
    actingPositions: [111, 140].map(unit => ({ ...position(unit, 'Chuyên viên'), subCompanyId: 11 })),
  },
  { fullName: 'Phạm Quốc Dũng', role: 'Quản trị hệ thống', at: [120, 'Quản trị hệ thống'], roles: ['admin'] },
  {
    fullName: 'Võ Minh Khang',
    role: 'Làm ở hai công ty',
    at: [130, 'Kế toán viên'],
    actingPositions: [{ ...position(320, 'Chuyên viên'), subCompanyId: 12 }],
    companies: [
      { id: 11, roles: [] },
      { id: 12, roles: ['hr_api.admin', 'ta_ticket_admin'] },
    ],
  },
  { fullName: 'Đỗ Hải Yến', role: 'Tài khoản chưa được duyệt', at: [212, 'Thu ngân'], refused: true },
  {
    fullName: 'Bùi Thị Lan',
    role: 'Chưa có e-mail',
    at: [213, 'Nhân viên bán hàng'],
    // Nobody has filled in more.
    ...{ email: '', phone: undefined, actingPositions: undefined },
    isOutOfOffice: true,
  },
  { fullName: 'Hoàng Gia Phúc', role: 'Phiên đăng nhập 30 giây', at: [222, 'Thu ngân'], tokenLife: 30 },
]

const families = ['Nguyễn', 'Trần', 'Lê', 'Phạm', 'Huỳnh', 'Phan', 'Vũ', 'Đặng', 'Ngô', 'Dương', 'Lý', 'Mai']
const givenNames = [
  'Ngọc Ánh',
  'Quang Huy',
  'Thanh Tâm',
  'Minh Châu',
  'Đức Thắng',
  'Thuỳ Linh',
  'Hữu Nghĩa',
  'Bảo Trân',
  'Xuân Trường',
  'Khánh Vy',
  'Tuấn Kiệt',
  'Phương Thảo',
  'Nhật Minh',
]
const plainPlaces: [number, string][] = [
  [211, 'Nhân viên bán hàng'],
  [212, 'Cửa hàng trưởng'],
  [212, 'Thu ngân'],
  [213, 'Nhân viên bán hàng'],
  [221, 'Cửa hàng trưởng'],
  [221, 'Nhân viên bán hàng'],
  [111, 'Chuyên viên'],
  [112, 'Chuyên viên'],
  [121, 'Chuyên viên'],
  [130, 'Kế toán viên'],
  [140, 'Chuyên viên'],
  [210, 'Quản lý vùng'],
  [311, 'Công nhân đóng gói'],
  [320, 'Chuyên viên'],
]

const others = Array.from({ length: 53 }, (_, i): Sample => {
  const at = plainPlaces[i % plainPlaces.length]!
  return {
    fullName: `${families[(i * 5) % families.length]} ${givenNames[i % givenNames.length]}`,
    role: at[1],
    at,
    // Châu also looks after the devices of her zone.
    actingPositions: i === 3 ? [position(at[0], 'Quản trị hệ thống')] : [],
  }
})

const makePerson = ({ at: [departmentId, title], ...given }: Sample, index: number): Person => {
  const words = removeAccents(given.fullName).split(' ')
  const companyId = departmentId < 300 ? 11 : 12
  const number = index + 101
  return {
    id: 5000 + number,
    zeniId: 200000000000 + number,
    userId: `AP${String(number).padStart(5, '0')}`,
    orgId: organisation.id,
    subCompanyId: companyId,
    email: `${words.at(-1)}.${words[0]}${number}@anphu.example`,
    phone: `09${String(12345678 + number * 7919).slice(0, 8)}`,
    startWorkingDate: dateAgo(30 + ((number * 89) % 3000)),
    mainPosition: { ...position(departmentId, title), status: number === 161 ? EStatus.notWorking : EStatus.working },
    actingPositions: [],
    roles: ['employee'],
    companies: [{ id: companyId, roles: [] }],
    selectedCompany: companyId,
    ...given,
  }
}

export const people = collection<Person>(() => [...samples, ...others].map(makePerson))

/** The first people of the list: those worth trying the application as. */
export const samplePeople = () => people.all().slice(0, samples.length)

const clients: [fullName: string, firm: string, orgId: number, roles?: string[]][] = [
  ['Đinh Văn Phong', 'PXD', 200000001683],
  ['Tạ Thị Quyên', 'WQT', 200000008474],
  ['Cao Đăng Khôi', 'Korvo', 200000008951],
  ['Hồ Mỹ Vân', 'YV', 200000007844],
  ['Lâm Tiến Đạt', 'TD', 200000012422],
  ['Kiều Thu Trang', 'PXD', 1000376681, ['employee', 'ic_api.document.admin']],
]

/**
 * One of each client firm whose customer tickets look different, and one whose documents lie in the file service. They
 * borrow our stores, and stand in none of our lists.
 */
export const clientStaff = collection<Person>(() =>
  clients.map(([fullName, firm, orgId, roles], index) => {
    const role = roles ? `Quản lý tài liệu của ${firm}` : `Ticket khách hàng của ${firm}`
    return makePerson({ fullName, role, at: [211, 'Chuyên viên'], orgId, ...(roles && { roles }) }, 700 + index)
  }),
)

export const everybody = () => [...people.all(), ...clientStaff.all()]

export function personBy(zeniId: unknown) {
  const isMeant = (person: Person) => isSameId(person.zeniId, zeniId)
  return people.all().find(isMeant) ?? clientStaff.all().find(isMeant)
}
