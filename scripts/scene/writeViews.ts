import { join } from "node:path";
import type { SceneNode } from "../../src/engine/scene/SceneFile.ts";
import { replaceFiles } from "../replaceFiles.ts";
import { KIND_CLASSES, NODE_CLASSES } from "./nodeClasses.ts";
import type { BuiltScene, SceneIndex } from "./SceneIndex.ts";
import { nameOf, viewKeyOf } from "./SceneIndex.ts";

const folderOf = (path: string) => path.slice(0, Math.max(path.lastIndexOf("/"), 0));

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

  /** The lines for all types but those that the module imports as classes. */
  lines(classes: Set<string>): string[] {
    return [...this.names]
      .filter(([local]) => !classes.has(local))
      .map(([local, path]) => {
        const name = local.replace(/_+$/, "");
        return `import type { ${name === local ? name : `${name} as ${local}`} } from "${this.up}${path}";\n`;
      });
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

/** The type of a node as the module of this folder calls it. */
function typeOf(node: SceneNode, folder: string, scenes: SceneIndex, imports: Imports): string {
  const nodeClass = NODE_CLASSES[node.props.runtime as string];
  if (nodeClass) return imports.use(nameOf(nodeClass).replace(".ts", ""), nodeClass);
  const shown = scenes.shownBy(node);
  const kind = KIND_CLASSES[node.type] ?? (shown?.hasView ? undefined : "View");
  if (kind) return imports.use(kind, `engine/controls/${kind}.ts`);
  const { path } = shown!;
  const name = `${nameOf(path)}UI`;
  return folderOf(path) === folder ? name : imports.use(name, `ui/resui/${folderOf(path) || "root"}.ts`);
}

function classText({ path, inline, file }: BuiltScene, scenes: SceneIndex, imports: Imports): string {
  const name = `${nameOf(path)}UI`;
  const fields = new Map<string, string>();
  for (const node of membersOf(file)) {
    fields.set(node.props.var as string, typeOf(node, folderOf(path), scenes, imports));
  }
  for (const { name: timeline } of file.animations ?? []) {
    if (timeline) fields.set(timeline, imports.use("Timeline", "engine/scene/Timeline.ts"));
  }
  const lines = [...fields].map(
    ([field, type]) => `  ${isIdentifier(field) ? field : JSON.stringify(field)}: ${type};\n`,
  );
  return `export class ${name} extends ${KIND_CLASSES[file.type]} {
${inline ? `  static readonly uiView = ${JSON.stringify(file)} as SceneFile;\n` : ""}${lines.join("")}
  protected override createChildren() {
    super.createChildren();
    ${inline ? `this.createView(${name}.uiView)` : `this.loadScene("resui/${path}")`};
  }
}
registerClass("${viewKeyOf(path)}", ${name});
`;
}

/** The view classes of one folder, and the way to the folders below it. */
function moduleText(folder: string, views: BuiltScene[], below: string[], scenes: SceneIndex): string {
  const up = "../".repeat(folder ? folder.split("/").length + 1 : 2);
  const imports = new Imports(up);
  const classes = views.map((view) => classText(view, scenes, imports));
  const bases = new Set(views.map(({ file }) => KIND_CLASSES[file.type]));
  return [
    "// Written by `npm run data` from the scenes; changes here are lost.\n",
    views.length > 0 && `import { registerClass } from "${up}engine/ClassRegistry.ts";\n`,
    ...[...bases].map((base) => `import { ${base} } from "${up}engine/controls/${base}.ts";\n`),
    views.some(({ inline }) => inline) && `import type { SceneFile } from "${up}engine/scene/SceneFile.ts";\n`,
    ...imports.lines(bases),
    ...below.map(
      (path) => `export * as ${nameOf(path)} from "./${folder && `${nameOf(folder)}/`}${nameOf(path)}.ts";\n`,
    ),
    "\n",
    classes.join("\n"),
  ]
    .filter(Boolean)
    .join("");
}

/** Writes one module of view classes per folder, and the `ui.resui…` names that lead to them. */
export function writeViews(built: BuiltScene[], scenes: SceneIndex, outDir: string) {
  const folders = new Map<string, BuiltScene[]>();
  for (const scene of built) {
    if (!scene.hasView) continue;
    const folder = folderOf(scene.path);
    folders.set(folder, [...(folders.get(folder) ?? []), scene]);
    // Folders without views of their own still lead to those below them.
    for (let above = folder; above; ) {
      above = folderOf(above);
      if (!folders.has(above)) folders.set(above, []);
    }
  }
  const files = new Map<string, string>();
  for (const [folder, views] of folders) {
    const below = [...folders.keys()].filter((path) => path && folderOf(path) === folder);
    files.set(`${folder || "root"}.ts`, moduleText(folder, views, below, scenes));
  }
  replaceFiles(join(outDir, "resui"), files);
}
