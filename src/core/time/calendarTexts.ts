export const dayNames = ['Chủ nhật', 'Thứ hai', 'Thứ ba', 'Thứ tư', 'Thứ năm', 'Thứ sáu', 'Thứ bảy']
const months = Array.from({ length: 12 }, (_, month) => month + 1)

/** In the form that month calendars take as a locale. */
export const localeConfigCalendar = {
  monthNames: months.map(month => `Tháng ${month}`),
  monthNamesShort: months.map(month => `Thg ${month}`),
  dayNames,
  dayNamesShort: ['CN', 'T2', 'T3', 'T4', 'T5', 'T6', 'T7'],
}

export const getValue2Digit = (value: number) => String(value).padStart(2, '0')
