export * as control from './mcu/control';
export * as dfu from './mcu/dfu';
export * as display from './mcu/display';
