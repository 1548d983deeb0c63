namespace Quorzel;

/// <summary>A tab of the store. Links open it by its <see cref="EntryPanel.Key"/>.</summary>
public abstract class StoreTab : EntryPanel;
