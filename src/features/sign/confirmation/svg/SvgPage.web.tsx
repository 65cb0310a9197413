interface Props {
  html: string;
  width: number;
  height: number;
}

/** An empty `sandbox` allows nothing: no scripts, no links, no access to this page. */
export const SvgPage = ({ html, width, height }: Props) => (
  <iframe
    title="picture"
    sandbox=""
    srcDoc={html}
    width={width}
    height={height}
    style={{ border: 0 }}
    aria-hidden
  />
);
