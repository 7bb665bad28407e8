/*
 * Names what IsUpBoxAvailable can be asked for; eChristmasUpBox covers three activities there.
 */
namespace Brimwold;

public enum UpBoxKind { eUpBox, eChristmasUpBox, eMonthlyUpBox }
