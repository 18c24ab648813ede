/** Answers as services give them in earnest: what nobody filled in, and what they never had, isn't there. */

type Fields = Record<string, unknown>
const isObject = (value: unknown): value is Fields => !!value && typeof value === 'object' && !Array.isArray(value)
const idOf = ({ id, Id, _id }: Fields) => id ?? Id ?? _id

/**
 * Changes each field within the records of an answer, but nothing of what stands around them: `{ data: { data: […],
 * totalCount } }`, and the one field of a GraphQL answer. `undefined` leaves a field out. `record` is the record's id,
 * or its place where it has none.
 */
function changeFields(
  answer: unknown,
  isGraphql: boolean,
  change: (name: string, value: unknown, record: string) => unknown,
): unknown {
  const inner = (value: unknown, place: string): unknown => {
    if (Array.isArray(value)) return value.map((one, index) => inner(one, `${place}.${index}`))
    if (!isObject(value)) return value
    const record = String(idOf(value) ?? place)
    const changed = Object.entries(value).map(([name, given]) => {
      const next = change(name, given, record)
      return [name, next === given ? inner(given, `${record}.${name}`) : next]
    })
    return Object.fromEntries(changed.filter(([, given]) => given !== undefined))
  }
  const unwrap = (value: unknown): unknown =>
    isObject(value) && 'data' in value && !idOf(value) ? { ...value, data: unwrap(value.data) } : inner(value, '')
  if (!isObject(answer) || answer.error || answer.errors) return answer
  if (!isGraphql) return unwrap(answer)
  const roots = Object.entries(answer.data as Fields).map(([root, value]) => [root, unwrap(value)])
  return { ...answer, data: Object.fromEntries(roots) }
}

/** One in three, and for the same text always the same. */
function isDrawn(text: string) {
  let hash = 0
  for (const letter of text) hash = Math.imul(hash ^ letter.charCodeAt(0), 0x01000193)
  return ((hash ^ (hash >>> 15)) >>> 0) % 3 === 0
}

const alwaysThere = /(^|_)[iI][dD]s?$|[a-z]I[dD]s?$|[tT]ype|[sS]tate|[sS]tatus|[tT]ime|[dD]ate|[a-z]At$|^itemCode$/
const isTime = (value: unknown) => typeof value === 'string' && /^\d{4}-\d\d-\d\d|^\d\d:\d\d/.test(value)

/**
 * A third of the fields is `nothing`, for each seed another third. Ids, types, states and times are always there, as is
 * the code by which a programme knows its works; a list never has to be.
 */
export const withGaps = (answer: unknown, isGraphql: boolean, seed: string, nothing: null | undefined) =>
  changeFields(answer, isGraphql, (name, value, record) => {
    const mayBeMissing = Array.isArray(value) || !(alwaysThere.test(name) || isTime(value))
    return mayBeMissing && isDrawn(`${seed} ${record}.${name}`) ? nothing : value
  })

/** Fields that the application counts on without knowing that the services have them, by the operations' addresses. */
const countedOn: [where: RegExp, names: string][] = [
  [/^hr\/(leave|employeeRequest|overtime)|^ic\/thread/i, 'commentToken'],
  [/^hr\//, 'isCreatedByManager isSupport workDays reportType isESignature payType'],
  [/^hr\/profile\//, 'identityCard passport'],
  [/^hr\/salary\//, 'expression variables'],
  [/^hr\/signature\//, 'action userName'],
  [/^eform\//, 'handlerId decidedAt deadline createdAt updatedAt'],
  [/^bpm\//, 'subAccountName amountUsed message orderLines formCode'],
  [/^ic\/notification/, 'canApprove isRead createdAt'],
  [/^ic\/mail\//, 'preview zeniId'],
  [/^ic\/(thread|poll)/, 'isCorrect'],
  [/^ic\/poll/, 'createdAt'],
  [/^ic\/(class|learning|myExam)/i, 'subjectName point'],
  [/^ic\/subject/, 'categoryName'],
  [/^tasks\/task\//, 'projectId'],
  [/^tasks\/project\//, 'departmentId'],
  [/^tasks\/.*issue/i, 'isApprover jobtitles'],
  [/^tasks\/deployment/, 'assignToUserName isAllowEditResultJob'],
  [
    /^tasks\/(.*external|departmentHandling|tfexTicket)/i,
    'commentToken storeName billCode star priority operator_String',
  ],
]

export const withoutOwnFields = (answer: unknown, isGraphql: boolean, place: string) => {
  const names = new Set(countedOn.flatMap(([where, fields]) => (where.test(place) ? fields.split(' ') : [])))
  return changeFields(answer, isGraphql, (name, value) => (names.has(name) ? undefined : value))
}
