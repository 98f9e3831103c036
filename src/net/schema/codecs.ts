// The codecs of all messages. Their script is long: the page loads it behind the login, whoever else needs them imports it.
import { ProtoDict } from "./ProtoDict";
import * as packages from "./schema.js";

ProtoDict.init(packages);
