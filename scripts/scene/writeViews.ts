import { join } from "node:path";
import type { SceneFile, SceneNode } from "../../src/engine/scene/SceneFile.ts";
import { replaceFiles } from "../replaceFiles.ts";
import { KIND_CLASSES, NODE_CLASSES } from "./nodeClasses.ts";

export interface BuiltScene {
  /** Path of the source below the scene folder, without its ending. */
  id: string;
  /** Path of the scene file below resui/. */
  path: string;
  /** The view carries the description itself. */
  inline: boolean;
  hasView: boolean;
  file: SceneFile;
}

const split = (path: string) => {
  const slash = path.lastIndexOf("/");
  return { folder: path.slice(0, Math.max(slash, 0)), name: path.slice(slash + 1) };
};

const isIdentifier = (name: string) => /^[A-Za-z_$][\w$]*$/.test(name);

/** Collects the types that a module mentions and where they come from. */
class Imports {
  private readonly names = new Map<string, string>();

  constructor(private readonly up: string) {}

  /** The name under which the class may be used; two classes of one name get different ones. */
  use(name: string, path: string): string {
    let local = name;
    while (this.names.has(local) && this.names.get(local) !== path) local += "_";
    this.names.set(local, path);
    return local;
  }

  toString() {
    return [...this.names]
      .map(([local, path]) => {
        const name = local.replace(/_+$/, "");
        return `import type { ${name === local ? name : `${name} as ${local}`} } from "${this.up}${path}";\n`;
      })
      .join("");
  }
}

/** The members of a view: its nodes with a `var`, but none from inside a list's cells. */
function* membersOf(node: SceneNode): Generator<SceneNode> {
  for (const child of node.child ?? []) {
    if (child.props.renderType === "render" || (node.type === "List" && child.props.name === "render")) continue;
    if (typeof child.props.var === "string" && child.type !== "Script") yield child;
    yield* membersOf(child);
  }
}

/** Writes one module of view classes per folder, and the `ui.resui…` names that lead to them. */
export function writeViews(scenes: BuiltScene[], outDir: string) {
  const viewed = scenes.filter(({ hasView }) => hasView);
  const folders = new Map<string, BuiltScene[]>();
  for (const scene of viewed) {
    const { folder } = split(scene.path);
    folders.set(folder, [...(folders.get(folder) ?? []), scene]);
    // Folders without views of their own still lead to those below them.
    for (let above = split(folder).folder; folder; above = split(above).folder) {
      if (!folders.has(above)) folders.set(above, []);
      if (!above) break;
    }
  }
  const byType = new Map(viewed.map(({ path }) => [split(path).name, path]));

  const typeOf = ({ type, props }: SceneNode, imports: Imports, own: string): string => {
    const runtime = props.runtime as string | undefined;
    const nodeClass = runtime && NODE_CLASSES[runtime];
    if (nodeClass) return imports.use(split(nodeClass).name.replace(".ts", ""), nodeClass);
    if (KIND_CLASSES[type]) return imports.use(KIND_CLASSES[type], `engine/controls/${KIND_CLASSES[type]}.ts`);
    const path = runtime?.startsWith("ui.")
      ? runtime.slice("ui.resui.".length, -2).replaceAll(".", "/")
      : byType.get(type);
    if (!path) return imports.use("View", "engine/controls/View.ts");
    const { folder, name } = split(path);
    return folder === own ? `${name}UI` : imports.use(`${name}UI`, `ui/resui/${folder || "root"}.ts`);
  };

  const files = new Map<string, string>();
  for (const [folder, members] of folders) {
    const up = "../".repeat(folder ? folder.split("/").length + 1 : 2);
    const imports = new Imports(up);
    const bases = new Set<string>();
    const classes = members.map(({ path, inline, file: scene }) => {
      const { name } = split(path);
      const base = KIND_CLASSES[scene.type];
      bases.add(base);
      const fields = new Map<string, string>();
      for (const node of membersOf(scene)) fields.set(node.props.var as string, typeOf(node, imports, folder));
      for (const { name: timeline } of scene.animations ?? []) {
        if (timeline) fields.set(timeline, imports.use("Timeline", "engine/scene/Timeline.ts"));
      }
      const lines = [...fields].map(
        ([field, type]) => `  ${isIdentifier(field) ? field : JSON.stringify(field)}: ${type};\n`,
      );
      const build = inline ? `this.createView(${name}UI.uiView)` : `this.loadScene("resui/${path}")`;
      return `export class ${name}UI extends ${base} {
${inline ? `  static readonly uiView = ${JSON.stringify(scene)} as SceneFile;\n` : ""}${lines.join("")}
  protected override createChildren() {
    super.createChildren();
    ${build};
  }
}
registerClass("ui.resui.${path.replaceAll("/", ".")}UI", ${name}UI);
`;
    });
    const below = [...folders.keys()].filter((other) => other && split(other).folder === folder);
    const text = [
      "// Written by `npm run data` from the scenes; changes here are lost.\n",
      members.length > 0 && `import { registerClass } from "${up}engine/ClassRegistry.ts";\n`,
      [...bases].map((base) => `import { ${base} } from "${up}engine/controls/${base}.ts";\n`).join(""),
      members.some(({ inline }) => inline) && `import type { SceneFile } from "${up}engine/scene/SceneFile.ts";\n`,
      String(imports).replace(/import type \{ (\w+) \} from .*\n/g, (line, name) => (bases.has(name) ? "" : line)),
      below
        .map(
          (other) =>
            `export * as ${split(other).name} from "./${folder ? `${split(folder).name}/` : ""}${split(other).name}.ts";\n`,
        )
        .join(""),
      "\n",
      classes.join("\n"),
    ];
    files.set(`${folder || "root"}.ts`, text.filter(Boolean).join(""));
  }
  replaceFiles(join(outDir, "resui"), files);
}
