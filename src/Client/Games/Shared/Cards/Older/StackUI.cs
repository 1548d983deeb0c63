namespace Quorzel;

/// <summary>A stack of the older tables.</summary>
public class StackUI : Stacker;
