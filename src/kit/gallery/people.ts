/** Any portrait will do: a head and shoulders in two colours. */
export const samplePicture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><path fill="#FEE7CA" d="M0 0h40v40H0z"/><path fill="#155EEF" d="M6 40a14 12 0 0 1 28 0z"/><circle cx="20" cy="17" r="8" fill="#EDB58C"/><path fill="#212A3C" d="M11 17c0-14 18-14 18 0-3-5-14-5-18 0z"/></svg>',
)}`

/** Forty letters, with every accent that needs room above and below. */
export const longName = 'Nguyễn Phước Bửu Hoàng Thị Ẩn Ngọc Quỳnh'

export const people = [
  { zeniId: '1', name: 'Lê Minh Khôi' },
  { zeniId: '2', name: 'Đỗ Thị Mai' },
  { zeniId: '3', name: 'Vũ Hoàng Nam' },
  { zeniId: '4', name: 'Bùi Gia Huy' },
  { zeniId: '5', name: longName },
  { zeniId: '6', name: '' },
]
