/**
 * Holds the Vietnamese terms as one Markdown text, which TermAndCondition offers under the key vi.
 * refreshTerms loads it on demand, when no text from the service is stored for Vietnamese. The
 * blank lines separate Markdown paragraphs and must stay, and a backtick or a dollar sign before a
 * brace would need escaping inside this template literal. refreshTerms.test.ts looks for the
 * closing line with the date of the last change, so an edit there has to be made in both places.
 * The text itself gives the English version precedence in a dispute, so a change of meaning
 * belongs in both languages.
 */
export const vi = `
Các điều khoản sử dụng này là thỏa thuận giữa bạn và nhà phát triển về việc sử dụng ví Quillet, gồm tiện ích mở rộng trên trình duyệt, ứng dụng di động và ứng dụng web mang tên Quillet, cùng các dịch vụ liên quan.

Thỏa thuận này ràng buộc bạn và nhà phát triển. Nếu bạn hành động thay mặt một công ty hay tổ chức, thỏa thuận cũng ràng buộc công ty hay tổ chức đó, và bạn xác nhận rằng mình có quyền đại diện.

Nếu bạn không có quyền đó, hoặc không đồng ý với các điều khoản này, bạn không được chấp nhận chúng và không được sử dụng ứng dụng.

Khi có tranh chấp, bản tiếng Anh của các điều khoản này được ưu tiên áp dụng.

#### **1. Tài khoản và thành viên**

Một tài khoản trong Quillet là một cặp khóa nằm trên thiết bị của bạn. Bất kỳ ai có cụm từ khôi phục hoặc khóa riêng tư đều kiểm soát mọi tài sản trong tài khoản. Chúng tôi không giữ bản sao nào và không thể khôi phục tài khoản cho bạn.

Bạn chịu trách nhiệm giữ an toàn cho cụm từ khôi phục, khóa riêng tư, tệp sao lưu và mật khẩu, cũng như cho mọi giao dịch và thông điệp mà bạn ký.

#### **2. Chính sách quyền riêng tư**

Phần này cho biết Quillet xử lý những thông tin nào, vì sao và ai nhận được chúng.

##### **Các loại thông tin**

Phần lớn thông tin của bạn không rời khỏi thiết bị. Chúng tôi phân biệt các loại sau đây.

*Thông tin nhạy cảm*

Khóa riêng tư, cụm từ khôi phục và mật khẩu chỉ nằm trên thiết bị của bạn, ở dạng mã hóa. Chúng tôi không bao giờ yêu cầu bạn cung cấp chúng.

*Thông tin cá nhân và phi cá nhân*

Khi bạn đăng nhập bằng tài khoản của nhà phát triển, dịch vụ người dùng nhận email và các địa chỉ công khai của bạn. Báo cáo lỗi chỉ chứa thông tin kỹ thuật về ứng dụng và thiết bị.

##### **Tiết lộ thông tin**

Chúng tôi không bán thông tin của bạn. Chúng tôi chỉ chuyển thông tin cho các nhà cung cấp dịch vụ cần đến nó để vận hành ứng dụng, hoặc khi pháp luật bắt buộc. Giao dịch trên blockchain là công khai và ai cũng có thể xem.

##### **Biện pháp bảo mật**

Khóa được mã hóa bằng mật khẩu của bạn và liên lạc với dịch vụ của chúng tôi được mã hóa. Không có biện pháp nào an toàn tuyệt đối: hãy cập nhật thiết bị và chỉ cài Quillet từ các nguồn chính thức.

##### **Tín hiệu “Không theo dõi”**

Ứng dụng không theo dõi bạn trên các trang web khác, vì vậy nó không thay đổi cách hoạt động khi nhận được tín hiệu “Không theo dõi”.

#### **3. Liên kết đến các nguồn khác**

Quillet có thể dẫn đến các trang web, ứng dụng phi tập trung và dịch vụ của bên thứ ba. Chúng tôi không kiểm soát và không chịu trách nhiệm về nội dung, phí hay sự an toàn của chúng.

Khi sử dụng các dịch vụ đó, bạn tuân theo điều khoản của họ. Hãy đọc kỹ trước khi kết nối tài khoản hoặc ký bất cứ điều gì.

#### **4. Các hành vi bị cấm**

Bạn chỉ được sử dụng Quillet cho các mục đích hợp pháp và phù hợp với các điều khoản này.

Bạn không được sử dụng Quillet để:

1. vi phạm luật pháp hoặc lệnh trừng phạt đang áp dụng cho bạn;
2. rửa tiền hoặc tài trợ khủng bố;
3. lừa đảo, mạo danh hoặc đánh lừa người khác;
4. lấy tài sản, khóa hoặc dữ liệu của người khác;
5. phát tán phần mềm độc hại;
6. làm gián đoạn hoặc gây quá tải cho mạng lưới và dịch vụ;
7. vượt qua các biện pháp bảo vệ của ứng dụng;
8. xâm phạm quyền sở hữu trí tuệ hoặc quyền riêng tư;
9. thao túng giá hoặc thị trường;
10. giúp người khác thực hiện bất kỳ hành vi nào nói trên.

#### **5. Quyền sở hữu trí tuệ**

Tên gọi, biểu trưng và thiết kế của Quillet thuộc về nhà phát triển.

Chúng tôi cho phép bạn sử dụng ứng dụng trên các thiết bị của mình. Quyền này không độc quyền và không thể chuyển nhượng.

Các thành phần mã nguồn mở tuân theo giấy phép riêng của chúng, và các giấy phép đó không bị điều khoản này hạn chế.

#### **6. Giới hạn trách nhiệm**

Quillet được cung cấp nguyên trạng. Trong phạm vi pháp luật cho phép, chúng tôi không chịu trách nhiệm về thiệt hại do mất khóa, giao dịch sai, biến động giá, lỗi của mạng lưới hoặc dịch vụ của bên thứ ba.

#### **7. Bồi thường**

Nếu người khác yêu cầu chúng tôi bồi thường vì bạn vi phạm các điều khoản này hoặc pháp luật, bạn sẽ chịu các chi phí và thiệt hại phát sinh, trong phạm vi pháp luật cho phép.

#### **8. Tính độc lập của các điều khoản**

Nếu một điều khoản không có hiệu lực, các điều khoản còn lại vẫn được áp dụng.

#### **9. Giải quyết tranh chấp**

Trước khi đưa tranh chấp ra tòa, mỗi bên sẽ trình bày vấn đề bằng văn bản và hai bên cố gắng tìm giải pháp. Quyền mà luật bảo vệ người tiêu dùng nơi bạn sống dành cho bạn không bị ảnh hưởng.

#### **10. Thay đổi và sửa đổi**

Chúng tôi có thể thay đổi ứng dụng và các điều khoản này. Những thay đổi quan trọng được thông báo trong ứng dụng trước khi có hiệu lực.

Nếu không đồng ý với điều khoản mới, bạn hãy ngừng sử dụng ứng dụng. Với cụm từ khôi phục, bạn luôn có thể chuyển tài khoản sang ví khác.

#### **11. Chấp nhận các điều khoản**

Bạn xác nhận rằng mình đã đọc và đồng ý với các điều khoản này. Khi cài đặt hoặc sử dụng Quillet, bạn chấp nhận chúng.

#### **12. Liên hệ với chúng tôi**

Nếu bạn có câu hỏi về các điều khoản này hoặc về dữ liệu của mình, hãy viết cho chúng tôi.

**Email:** **[support@quillet.example](mailto:support@quillet.example)**

Sửa đổi lần cuối ngày 11 tháng 1 năm 2024.
`;
