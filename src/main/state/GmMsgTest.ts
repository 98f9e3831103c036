import { page } from "../../engine";
import { MainSocket } from "../../net/MainSocket";

/** Functions that developers call from the browser's console. */
export class GmMsgTest {
  static Init(): void {
    const socket = MainSocket.Ins;
    page.setGlobal("SendMsgTest", socket.sendMsg.bind(socket));
    page.setGlobal("Disconnect", socket.$disconnect.bind(socket));
  }
}
