/** Short ways to write down what a flow's designer sets up on the web. */
import type {
  ComplexAutoInputItem,
  ControlConfig,
  ControlOption,
  FormControl,
  VisibilitySetting,
} from '../../../src/services/tavro/control.ts'
import {
  EConditionCombineType,
  EConditionOperatorType,
  EConditionOption,
  EControlType,
  EDataListType,
  EOperator,
  ESourceType,
} from '../../../src/services/tavro/enums.ts'

/**
 * Position matters: the first is what `control` gives to currency fields, the second is what
 * `inDollars` picks.
 */
const currencies = [
  { code: 'VND', name: 'VND', symbol: '₫' },
  { code: 'USD', name: 'USD', symbol: '$' },
  { code: 'EUR', name: 'EUR', symbol: '€' },
]
export const systemSetting = { currencySetting: { currencies, defaultCurrency: 'VND' } }

/**
 * Mixes two levels on purpose: the picked fields belong to the control itself, the rest to its
 * `controlConfig`. `control` separates them again.
 */
type Setting = ControlConfig & Pick<FormControl, 'isRequired' | 'isCountTotal' | 'description' | 'placeHolder'>
export const inDollars: Setting = { currencyConfig: currencies[1] }
export const required = { isRequired: true }
export const totalled = { isCountTotal: true }

/**
 * Builds a form control from a type, an id, a name and any number of settings, such as `required`
 * or the results of the helpers below.
 */
export function control(
  type: keyof typeof EControlType,
  id: string,
  name: string,
  ...settings: Setting[]
): FormControl {
  // Settings are merged from left to right and not deeply. Of two that both set
  // `dataSourceConfig`, the later replaces the earlier entirely.
  const { isRequired, isCountTotal, description, placeHolder, ...config }: Setting = Object.assign({}, ...settings)
  // The type's name decides the verb of the default placeholder: a currency control named "Số
  // tiền" gets "Nhập số tiền", while types outside these three prefixes get "Chọn".
  const verb = /^(text|number|currency)/.test(type) ? 'Nhập' : 'Chọn'
  return {
    id,
    name,
    type: EControlType[type],
    isRequired,
    isCountTotal,
    description,
    placeHolder: placeHolder ?? `${verb} ${name.toLowerCase()}`,
    controlConfig: { ...(type === 'currency' && { currencyConfig: currencies[0] }), ...config },
  }
}

/**
 * The columns are set after the spread of `control`, so settings can't replace them.
 */
export const table = (id: string, name: string, columns: FormControl[], ...settings: Setting[]): FormControl => ({
  ...control('table', id, name, ...settings),
  controls: columns,
  totalRow: 1,
})

/** The options of a manual list have the values "1", "2" and so on. */
export const optionsOf = (...texts: (string | [text: string, counts: number])[]) =>
  texts.map((given, index): ControlOption => {
    // A plain text leaves `computationValue` undefined; a pair supplies the number that stands for
    // the option in calculations.
    const [text, computationValue] = typeof given === 'string' ? [given] : given
    return { text, value: String(index + 1), computationValue }
  })

/**
 * The options are numbered from their order, so a condition that compares with "2" means the
 * second text given here.
 */
export const manual = (...texts: Parameters<typeof optionsOf>): Setting => ({
  dataSourceConfig: { dataListType: EDataListType.manual, data: optionsOf(...texts) },
})
export const fromSource = (id: string): Setting => ({
  dataSourceConfig: { dataListType: EDataListType.dataSource, id },
})
/** `params`: the control that gives each parameter its value. */
export const fromApi = (id: string, params: Record<string, string> = {}): Setting => ({
  dataSourceConfig: {
    dataListType: EDataListType.api,
    id,
    params: Object.entries(params).map(([name, fieldId]) => ({ name, fieldId, valueType: ESourceType.controlData })),
  },
})

/** The tested control's type is filled in when the flow is put together. */
export const shownIf = (
  id: string,
  operator: keyof typeof EConditionOperatorType,
  compareValue?: string,
): { visibilitySetting: VisibilitySetting } => ({
  visibilitySetting: {
    conditionOption: EConditionOption.byCondition,
    conditionValue: {
      combineType: EConditionCombineType.and,
      items: [{ operator: EConditionOperatorType[operator], conditionalControl: { id }, compareValue }],
    },
  },
})

/**
 * Parentheses have no entry, which lets `read` handle them apart from the signs.
 */
const operators: Record<string, EOperator> = {
  '+': EOperator.plus,
  '-': EOperator.minus,
  '*': EOperator.multi,
  '/': EOperator.div,
}

/** "(price + tax) * quantity". Sample values are worked out from left to right, so products stand before sums. */
export function computed(equation: string): Setting {
  // Splits into names, numbers, signs and parentheses; spaces and other characters fall away.
  // Names may contain dots. A minus is a separate word, so "-5" isn't read as one number.
  const words = equation.match(/[\w.]+|[-+*/()]/g) ?? []
  // Reads up to the closing parenthesis or the end. All levels take from the same `words`, so an
  // inner call uses up its own ")" and the outer one carries on behind it. "(price + tax) *
  // quantity" gives a nested item holding price and plus tax, followed by multiply quantity.
  function read() {
    const items: ComplexAutoInputItem[] = []
    // The first operand of each level has no operator before it.
    let operator: EOperator = EOperator.none
    for (let word = words.shift(); word && word !== ')'; word = words.shift()) {
      // A sign is remembered for the operand that follows and adds no item itself.
      const sign = operators[word]
      if (sign) {
        operator = sign
        continue
      }
      // Anything beginning with a digit is a constant, so a control used in an equation needs an
      // id that begins otherwise.
      if (word === '(') items.push({ operator, items: read() })
      else if (/^\d/.test(word)) items.push({ operator, sourceType: ESourceType.inputValue, value: word })
      else items.push({ operator, sourceType: ESourceType.controlData, control: { id: word } })
    }
    return items
  }
  // The placeholder given here takes the place of the default that `control` would make from the
  // name.
  return { complexAutoInput: { isActive: true, items: read() }, placeHolder: 'Tự động tính' }
}

/**
 * The date in control `fieldId` plus a number of whole days.
 */
export const daysAfter = (fieldId: string, days: number): Setting => ({
  autoInput: {
    isActive: true,
    autoType: ESourceType.controlData,
    operator: EOperator.plus,
    leftField: { fieldId },
    rightAddByValue: { days, hours: 0 },
  },
})

/**
 * Both arguments are ids of controls on the form, not values: the unit and the date are read from
 * what the user enters there.
 */
export const budgetOf = (unit: string, date: string): Setting => ({
  budgetConfig: {
    usedDepartmentType: ESourceType.controlData,
    usedDepartmentValue: unit,
    dateType: ESourceType.controlData,
    dateValue: date,
  },
})

export const anyDay: Setting = { dateConfig: { format: 'DD/MM/YYYY', isAllowPast: true } }
/**
 * Differs from `anyDay` in refusing days that have passed.
 */
export const comingDay: Setting = { dateConfig: { format: 'DD/MM/YYYY', isAllowPast: false } }
