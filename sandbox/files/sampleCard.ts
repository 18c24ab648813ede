/** An's identity card, line by line as it is printed. */
export const sampleCard = {
  front: [
    'CĂN CƯỚC CÔNG DÂN',
    'Citizen Identity Card',
    'Số / No.: 079198012345',
    'Họ và tên / Full name:',
    'NGUYỄN THỊ AN',
    'Ngày sinh / Date of birth: 12/03/1998',
    'Giới tính / Sex: Nữ  Quốc tịch / Nationality: Việt Nam',
    'Có giá trị đến: 12/03/2038',
  ],
  back: [
    'Đặc điểm nhân dạng / Personal identification:',
    'Nốt ruồi dưới đuôi mắt trái',
    'Ngày, tháng, năm / Date, month, year: 20/04/2023',
    'CỤC TRƯỞNG CỤC CẢNH SÁT',
    'QUẢN LÝ HÀNH CHÍNH VỀ TRẬT TỰ XÃ HỘI',
  ],
  qr: '079198012345||Nguyễn Thị An|12031998|Nữ|82 Lê Lợi, Quận 1, TP. Hồ Chí Minh|20042023',
}
