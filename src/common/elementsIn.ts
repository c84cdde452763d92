/** The child elements in order. Not every platform's XML has `children`. */
export const elementsIn = (element: Element): Element[] =>
  Array.from(element.childNodes).filter((node): node is Element => node.nodeType === 1);
