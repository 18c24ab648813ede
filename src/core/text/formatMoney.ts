/** 1234567.8915 gives "1,234,567.8915": nothing is rounded, and decimals are not grouped. */
export const formatMoney = (value: unknown) =>
  String(value ?? '').replace(/\.\d+|\d+/g, run => (run[0] === '.' ? run : run.replace(/\B(?=(\d{3})+$)/g, ',')))
