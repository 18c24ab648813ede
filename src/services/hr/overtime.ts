export const SCHEDULE_ARRAY = [
  { id: 1, name: 'Trong kế hoạch' },
  { id: 2, name: 'Ngoài kế hoạch' },
]

/** In the order in which they are offered. */
export const REASON_OVERTIME = [
  { id: 11, name: 'Theo kế hoạch công việc đã duyệt' },
  { id: 1, name: 'Phục vụ hoạt động bán hàng tại cửa hàng' },
  { id: 2, name: 'Phục vụ công việc liên quan đến hàng hóa' },
  { id: 3, name: 'Kiểm kê' },
  { id: 4, name: 'Phục vụ chương trình, sự kiện' },
  { id: 5, name: 'Công việc phát sinh gấp cho phòng ban/ BOD chỉ đạo' },
  { id: 6, name: 'Thực hiện báo cáo' },
  { id: 7, name: 'Họp' },
  { id: 8, name: 'Xử lý sự cố đột xuất' },
  { id: 9, name: 'Vận hành phát sinh của phòng ban' },
  { id: 10, name: 'Tăng cường sản xuất đột xuất' },
]
