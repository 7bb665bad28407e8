/*
 * Grades a tip from none to error; an unset value is eNone.
 */
namespace Brimwold;

public enum TipsLogType { eNone, eInfo, eWarning, eError }
