/** Where people sign on each of the papers, as shares of the page. */
export const places = {
  columns: [0.07, 0.37, 0.67],
  initials: { page: 1, y: 0.83, width: 0.26, height: 0.09 },
  signature: { page: 3, y: 0.42, width: 0.26, height: 0.12 },
}

/** The documents to sign, three pages each. scripts/samplePdfs.mjs prints them into sandbox/pdf. */
export const papers = {
  contract: {
    title: 'Hợp đồng lao động',
    clauses: [
      [
        'Công việc',
        'Người lao động làm việc tại đơn vị được phân công, theo bản mô tả công việc kèm theo hợp đồng này. Thời hạn hợp đồng là mười hai tháng.',
      ],
      [
        'Thời giờ làm việc',
        'Tám giờ mỗi ngày, sáu ngày mỗi tuần, theo lịch ca được thông báo trước ít nhất ba ngày. Giữa hai ca được nghỉ ít nhất mười hai giờ.',
      ],
      [
        'Tiền lương',
        'Lương được chuyển khoản vào ngày 5 hằng tháng. Phụ cấp ăn ca, tiền làm thêm giờ và thưởng doanh số được tính theo quy chế của Công ty.',
      ],
      [
        'Nghỉ phép và bảo hiểm',
        'Người lao động có mười hai ngày phép mỗi năm và được đóng bảo hiểm xã hội, y tế, thất nghiệp theo quy định.',
      ],
    ],
  },
  handover: {
    title: 'Biên bản bàn giao tài sản',
    clauses: [
      [
        'Tài sản bàn giao',
        'Một máy quét mã vạch, một máy tính bảng kèm sạc, hai bộ đồng phục và một chìa khoá tủ cá nhân.',
      ],
      [
        'Tình trạng',
        'Các bên đã cùng kiểm tra: thiết bị hoạt động bình thường, còn nguyên tem tài sản, không trầy xước.',
      ],
      [
        'Bảo quản',
        'Bên nhận chỉ dùng tài sản cho công việc và báo cho quản lý ngay trong ngày khi có hư hỏng hoặc thất lạc.',
      ],
      ['Hoàn trả', 'Tài sản được hoàn trả chậm nhất vào ngày làm việc cuối cùng, hoặc khi chuyển sang đơn vị khác.'],
    ],
  },
  secrecy: {
    title: 'Cam kết bảo mật thông tin',
    clauses: [
      [
        'Thông tin cần bảo mật',
        'Dữ liệu khách hàng, giá nhập, doanh thu, tiền lương và các kế hoạch kinh doanh chưa công bố.',
      ],
      [
        'Cam kết',
        'Không sao chép, chụp ảnh hay chuyển thông tin ra ngoài khi chưa được đồng ý; không cho người khác dùng tài khoản của mình.',
      ],
      [
        'Khi có sự cố',
        'Báo cho Phòng Công nghệ thông tin trong vòng hai giờ kể từ khi biết thông tin có thể đã bị lộ.',
      ],
      ['Thời hạn', 'Cam kết áp dụng trong suốt thời gian làm việc và hai năm sau khi nghỉ việc.'],
    ],
  },
  training: {
    title: 'Thoả thuận đào tạo',
    clauses: [
      [
        'Khoá học',
        'Kỹ năng tư vấn và chăm sóc khách hàng, gồm tám buổi tại văn phòng và bốn buổi thực hành tại cửa hàng.',
      ],
      ['Chi phí', 'Công ty trả toàn bộ học phí và tài liệu. Thời gian đi học được tính là thời gian làm việc.'],
      [
        'Trách nhiệm của người học',
        'Tham dự ít nhất mười buổi, hoàn thành bài kiểm tra cuối khoá và chia sẻ lại cho đồng nghiệp.',
      ],
      ['Sau khoá học', 'Người học tiếp tục làm việc tại Công ty ít nhất sáu tháng kể từ ngày nhận chứng nhận.'],
    ],
  },
}
