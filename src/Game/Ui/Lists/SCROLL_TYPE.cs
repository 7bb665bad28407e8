/*
 * Names two scroll directions; vertical is 0, so unset fields hold it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Brimwold.UI;

[SuppressMessage("Naming", "CA1712", Justification = "Templates name the values so")]
public enum SCROLL_TYPE { SCROLL_TYPE_Vertical, SCROLL_TYPE_Horizontal }
