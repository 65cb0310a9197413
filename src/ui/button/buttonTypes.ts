/** The colour schemes of `Button`. */
export enum ButtonType {
  PRIMARY = 'primary',
  SECONDARY = 'secondary',
  DISCONNECT = 'disconnect',
  NONE = 'none',
}

export enum ShapeType {
  OVAL = 'oval',
  RECTANGLE = 'rectangle',
}
