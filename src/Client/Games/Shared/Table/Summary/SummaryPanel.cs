namespace Quorzel;

/// <summary>What a feature tells at the end of a game, below who has won.</summary>
public abstract class SummaryPanel : EntryPanel;
