namespace Quorzel;

/// <summary>For Vavader and its relatives, where nothing else depends on whether one plays.</summary>
public sealed class TarneebUIController : TableUIController;
