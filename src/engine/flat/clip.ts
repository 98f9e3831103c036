import { Clip, type ClipData } from "../../shared/clip";
import { fetchJson, Loader } from "../io/loader";

Loader.register("clip", ["mc"], async (_url, fullUrl) => new Clip(await fetchJson<ClipData>(fullUrl)));
