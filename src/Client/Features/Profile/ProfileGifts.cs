namespace Quorzel;

/// <summary>The gifts on a profile.</summary>
public sealed partial class ProfileGifts : Component;
