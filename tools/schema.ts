/**
 * Makes the message codecs, `src/net/schema/schema.js` with its types, out of the .proto files beside them.
 * Does nothing while they are newer than these files.
 */
import { existsSync, readdirSync, statSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { fileURLToPath } from "node:url";
import type { Field, Namespace, ReflectionObject, Type } from "protobufjs";

const require = createRequire(import.meta.url);
const folder = fileURLToPath(new URL("../src/net/schema/", import.meta.url));
const code = `${folder}schema.js`;
const types = `${folder}schema.d.ts`;

export async function buildSchema(): Promise<void> {
  const sources = readdirSync(folder)
    .filter((name) => name.endsWith(".proto"))
    .map((name) => folder + name);
  const made = [code, types].map((file) => (existsSync(file) ? statSync(file).mtimeMs : 0));
  const changed = [...sources, fileURLToPath(import.meta.url)].map((file) => statSync(file).mtimeMs);
  if (Math.min(...made) > Math.max(...changed)) return;
  await writeCode(sources);
  writeTypes(sources);
}

function writeCode(sources: string[]): Promise<void> {
  const form = ["--target", "static-module", "--wrap", "esm", "--dependency", "./codec.ts", "--out", code];
  const without = ["comments", "create", "verify", "convert", "delimited", "typeurl", "service"];
  const options = [...form, "--keep-case", ...without.map((part) => `--no-${part}`)];
  const { main } = require("protobufjs-cli/pbjs");
  return new Promise((resolve, reject) => {
    main([...options, ...sources], (error: Error | null) => (error ? reject(error) : resolve()));
  });
}

const head = `import type { Reader, Writer } from "protobufjs/minimal.js";

/** What a message is made of: any of its fields, nested messages likewise. */
export type Fields<T> = { [K in keyof T]?: Value<T[K]> | null };
type Value<V> = V extends (infer Item)[] ? Value<Item>[] : V extends object ? Fields<V> : V;

export interface Codec<T> {
  new (fields?: Fields<T>): T;
  encode(message: Fields<T>, writer?: Writer): Writer;
  decode(data: Reader | Uint8Array, length?: number): T;
}
`;

/** The library's own types say more than the game needs, and take 64-bit numbers for numbers. */
function writeTypes(sources: string[]): void {
  const { Root } = require("protobufjs");
  const root: Namespace = new Root().loadSync(sources, { keepCase: true, alternateCommentMode: true });
  root.resolveAll();
  const packages = root.nestedArray.map((child) => `export namespace ${child.name} {\n${members(child)}}\n`);
  writeFileSync(types, [head, ...packages].join("\n"));
}

function members(space: ReflectionObject): string {
  return (space as Namespace).nestedArray.map((child) => message(child as Type)).join("");
}

function message(type: Type): string {
  const fields = type.fieldsArray.map((field) => `${doc(field)}${field.name}: ${fieldType(field)};\n`);
  const nested = type.nestedArray.length > 0 ? `namespace ${type.name} {\n${members(type)}}\n` : "";
  return `${doc(type)}interface ${type.name} {\n${fields.join("")}}\nconst ${type.name}: Codec<${type.name}>;\n${nested}`;
}

function fieldType(field: Field): string {
  const scalars: Record<string, string> = { int64: "string", string: "string", bool: "boolean" };
  const name = field.resolvedType?.fullName.slice(1) ?? scalars[field.type] ?? "number";
  if (field.repeated) return `${name}[]`;
  return field.resolvedType ? `${name} | null` : name;
}

function doc({ comment }: ReflectionObject): string {
  return comment ? `/** ${comment.replaceAll("\n", " ")} */\n` : "";
}

if (process.argv[1] === fileURLToPath(import.meta.url)) await buildSchema();
