namespace Brimwold;

/// <summary>Calls on the activity of a phone; there is none here.</summary>
public sealed partial class Engine2AndroidHelper : CInstance<Engine2AndroidHelper>;
