import { useState } from 'react';
import { ERASER, type ChosenTools, type ToolChange, type Tools } from './tools';

type UseToolsOptions = { defaults: ChosenTools; tools?: Tools; onToolChange?: (change: ToolChange) => void };

/** Pen, eraser and hand of a board. What the owner has set counts; the rest the board keeps itself. */
export function useTools({ defaults, tools, onToolChange }: UseToolsOptions) {
  const [own, setOwn] = useState<Partial<Tools>>({});
  const chosen: ChosenTools = { ...defaults, ...setOnes(own), ...setOnes(tools) };
  const isErasing = chosen.selectedPenColor === ERASER;
  const isOpen = !chosen.smartboardPanelCollapsed;

  const change = (changes: Partial<Tools>) => {
    setOwn(former => ({ ...former, ...changes }));
    Object.entries(changes).forEach(([prop, value]) => onToolChange?.({ prop, value } as ToolChange));
  };

  return {
    ...chosen,
    isErasing,
    strokeWidth: isErasing ? chosen.eraserStrokeWidth : chosen.penStrokeWidth,
    // A tool that is in the hand opens and closes the panel; one that is taken up closes it.
    takePen: () =>
      change({
        selectedPenColor: chosen.lastPenColor,
        isScalable: false,
        smartboardPanelCollapsed: isErasing || isOpen,
      }),
    takeEraser: () =>
      change({ selectedPenColor: ERASER, isScalable: false, smartboardPanelCollapsed: !isErasing || isOpen }),
    takeHand: () => {
      if (!chosen.isScalable) change({ isScalable: true });
    },
    takeColor: (color: string) => change({ selectedPenColor: color, lastPenColor: color }),
    takeWidth: (width: number) => change(isErasing ? { eraserStrokeWidth: width } : { penStrokeWidth: width }),
    closePanel: () => {
      if (isOpen) change({ smartboardPanelCollapsed: true });
    },
  };
}

/** The fields that are neither empty nor zero. */
const setOnes = (tools: Partial<Tools> = {}) =>
  Object.fromEntries(Object.entries(tools).filter(([, value]) => value || value === false)) as Partial<ChosenTools>;
