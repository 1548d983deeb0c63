namespace Quorzel;

/// <summary>The stacks of Vavader, which need nothing special.</summary>
public sealed class TarneebStacker : Stacker;
