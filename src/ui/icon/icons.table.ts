/*
 * Maps icon names to the components that draw them, and lists which of them depend on the reading
 * direction. `Icon` and `drawing` take a name from here, look up its component in `icons`, and ask
 * `turnsWithReading` whether to mirror it when the layout runs from right to left. A new icon
 * needs an import and an entry, and its key is then a valid name everywhere. If it points along
 * the line of text, it also belongs in the set. Within this module, imports such as `Image` and
 * `History` hide the browser's globals of the same name.
 */
import Apple from 'lucide-react-native/icons/apple';
import ArrowDown from 'lucide-react-native/icons/arrow-down';
import ArrowDownLeft from 'lucide-react-native/icons/arrow-down-left';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import ArrowUpDown from 'lucide-react-native/icons/arrow-up-down';
import ArrowUpRight from 'lucide-react-native/icons/arrow-up-right';
import AtSign from 'lucide-react-native/icons/at-sign';
import Banknote from 'lucide-react-native/icons/banknote';
import Bell from 'lucide-react-native/icons/bell';
import Bluetooth from 'lucide-react-native/icons/bluetooth';
import BookUser from 'lucide-react-native/icons/book-user';
import Bot from 'lucide-react-native/icons/bot';
import Camera from 'lucide-react-native/icons/camera';
import ChartNoAxesColumn from 'lucide-react-native/icons/chart-no-axes-column';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import CircleX from 'lucide-react-native/icons/circle-x';
import ClipboardPaste from 'lucide-react-native/icons/clipboard-paste';
import Clock from 'lucide-react-native/icons/clock';
import Code from 'lucide-react-native/icons/code';
import Copy from 'lucide-react-native/icons/copy';
import CreditCard from 'lucide-react-native/icons/credit-card';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import ExternalLink from 'lucide-react-native/icons/external-link';
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import FileText from 'lucide-react-native/icons/file-text';
import FingerprintPattern from 'lucide-react-native/icons/fingerprint-pattern';
import Funnel from 'lucide-react-native/icons/funnel';
import Globe from 'lucide-react-native/icons/globe';
import GripVertical from 'lucide-react-native/icons/grip-vertical';
import History from 'lucide-react-native/icons/history';
import Image from 'lucide-react-native/icons/image';
import Info from 'lucide-react-native/icons/info';
import KeyRound from 'lucide-react-native/icons/key-round';
import Landmark from 'lucide-react-native/icons/landmark';
import Lock from 'lucide-react-native/icons/lock';
import LogOut from 'lucide-react-native/icons/log-out';
import Minus from 'lucide-react-native/icons/minus';
import Nfc from 'lucide-react-native/icons/nfc';
import Pencil from 'lucide-react-native/icons/pencil';
import Play from 'lucide-react-native/icons/play';
import Plus from 'lucide-react-native/icons/plus';
import QrCode from 'lucide-react-native/icons/qr-code';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import ScanLine from 'lucide-react-native/icons/scan-line';
import Search from 'lucide-react-native/icons/search';
import Share from 'lucide-react-native/icons/share';
import Shield from 'lucide-react-native/icons/shield';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import ShieldOff from 'lucide-react-native/icons/shield-off';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Star from 'lucide-react-native/icons/star';
import Stethoscope from 'lucide-react-native/icons/stethoscope';
import Store from 'lucide-react-native/icons/store';
import Sun from 'lucide-react-native/icons/sun';
import Trash2 from 'lucide-react-native/icons/trash-2';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import Unlink from 'lucide-react-native/icons/unlink';
import Users from 'lucide-react-native/icons/users';
import WalletMinimal from 'lucide-react-native/icons/wallet-minimal';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import X from 'lucide-react-native/icons/x';

/** All icons. Each is imported separately, because the package has thousands. */
export const icons = {
  apple: Apple,
  'arrow-down': ArrowDown,
  'arrow-down-left': ArrowDownLeft,
  'arrow-left': ArrowLeft,
  'arrow-left-right': ArrowLeftRight,
  'arrow-right': ArrowRight,
  'arrow-up': ArrowUp,
  'arrow-up-down': ArrowUpDown,
  'arrow-up-right': ArrowUpRight,
  'at-sign': AtSign,
  banknote: Banknote,
  bell: Bell,
  bluetooth: Bluetooth,
  'book-user': BookUser,
  bot: Bot,
  camera: Camera,
  'chart-no-axes-column': ChartNoAxesColumn,
  check: Check,
  'chevron-down': ChevronDown,
  'chevron-left': ChevronLeft,
  'chevron-right': ChevronRight,
  'chevron-up': ChevronUp,
  'circle-alert': CircleAlert,
  'circle-check': CircleCheck,
  'circle-question-mark': CircleQuestionMark,
  'circle-x': CircleX,
  'clipboard-paste': ClipboardPaste,
  clock: Clock,
  code: Code,
  copy: Copy,
  'credit-card': CreditCard,
  ellipsis: Ellipsis,
  'external-link': ExternalLink,
  eye: Eye,
  'eye-off': EyeOff,
  'file-text': FileText,
  'fingerprint-pattern': FingerprintPattern,
  funnel: Funnel,
  globe: Globe,
  'grip-vertical': GripVertical,
  history: History,
  image: Image,
  info: Info,
  'key-round': KeyRound,
  landmark: Landmark,
  lock: Lock,
  'log-out': LogOut,
  minus: Minus,
  nfc: Nfc,
  pencil: Pencil,
  play: Play,
  plus: Plus,
  'qr-code': QrCode,
  'refresh-cw': RefreshCw,
  'scan-line': ScanLine,
  search: Search,
  share: Share,
  shield: Shield,
  'shield-check': ShieldCheck,
  'shield-off': ShieldOff,
  'sliders-horizontal': SlidersHorizontal,
  smartphone: Smartphone,
  star: Star,
  stethoscope: Stethoscope,
  store: Store,
  sun: Sun,
  'trash-2': Trash2,
  'triangle-alert': TriangleAlert,
  unlink: Unlink,
  users: Users,
  'wallet-minimal': WalletMinimal,
  'wifi-off': WifiOff,
  x: X,
} as const;

/**
 * The union of the keys above, so a misspelt name fails to compile instead of rendering an
 * undefined component. This needs `icons` to keep its inferred type: annotated as a record with
 * string keys, any string would pass. Removing or renaming an entry breaks the build wherever the
 * old name is written out, including in the set below. For example, `arrow-left` is in that set,
 * so in a right-to-left layout `Lines` gets `isTurned` and flips it with `scaleX: -1`, and it
 * points right. `arrow-left-right` isn't, so it is drawn the same in both directions.
 */
export type IconName = keyof typeof icons;

/** These icons are mirrored in right-to-left languages. */
export const turnsWithReading: ReadonlySet<IconName> = new Set([
  'arrow-left',
  'arrow-right',
  'chevron-left',
  'chevron-right',
]);
