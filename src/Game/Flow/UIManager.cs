namespace Brimwold;

/// <summary>The windows of the game.</summary>
public sealed partial class UIManager : SingleClass<UIManager>, IUpdate;
