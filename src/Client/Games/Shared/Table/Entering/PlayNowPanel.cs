namespace Quorzel;

/// <summary>What a feature has to say about the game, above the buttons that lead to a table.</summary>
public abstract class PlayNowPanel : EntryPanel;
