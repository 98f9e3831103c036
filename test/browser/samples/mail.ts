import type { Samples } from "../samples";

export default {
  MailDetailView: () => ({
    mailId: "0x000000001",
    mailType: 0,
    status: 1,
    attStatus: 0,
    receiveTime: 1,
    expiredTime: 2,
    title: "title",
    content: "content",
    attachmentList: [{ type: 3, id: 0, count: 5, prop: [] }],
  }),
} satisfies Samples;
