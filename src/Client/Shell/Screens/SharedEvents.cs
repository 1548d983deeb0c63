namespace Quorzel;

/// <summary>What several features must hear of, whichever router is in use.</summary>
public static class SharedEvents
{
    sealed class Signals
    {
        public readonly Signal DismissScreenPopups = new(),
            ReloadGame = new(),
            TableWon = new(),
            ScreenArrived = new();
        public readonly Signal<string> ScreenChosen = new(),
            GameChosen = new(),
            StoreSectionChosen = new();
        public readonly Signal<int> SeasonPlayerChosen = new();
        public readonly Signal<GameToOpen> RedirectToGame = new();
        public readonly Signal<Models.Item> LootBoxAsked = new();
        public readonly Signal<Emote> OnEmoteEmit = new();
        public readonly Signal<ActionBubbleData> OnActionBubbleEmit = new();
    }

    public readonly record struct GameToOpen(long Id, bool FromRecording, string Password);

    public readonly record struct Emote(string Name, long PlayerId);

    static readonly PerRun<Signals> signals = new(() => new());

    /// <summary>All popups of the screen should go.</summary>
    public static Signal DismissScreenPopups => signals.Value.DismissScreenPopups;

    public static Signal ReloadGame => signals.Value.ReloadGame;

    /// <summary>The player is on his way to a screen, which may still have to be made. Told by the older router.</summary>
    public static Signal<string> ScreenChosen => signals.Value.ScreenChosen;

    /// <summary>Another screen is on display.</summary>
    public static Signal ScreenArrived => signals.Value.ScreenArrived;

    /// <summary>Home is to show this game.</summary>
    public static Signal<string> GameChosen => signals.Value.GameChosen;

    /// <summary>The store is to open this section, or "default".</summary>
    public static Signal<string> StoreSectionChosen => signals.Value.StoreSectionChosen;

    /// <summary>The player has won a game. Once for each.</summary>
    public static Signal TableWon => signals.Value.TableWon;

    /// <summary>What a player has reached in the ranked season is to be shown, by his id there.</summary>
    public static Signal<int> SeasonPlayerChosen => signals.Value.SeasonPlayerChosen;

    public static Signal<GameToOpen> RedirectToGame => signals.Value.RedirectToGame;

    /// <summary>The player wants to know what may be in a loot box that he sees somewhere.</summary>
    public static Signal<Models.Item> LootBoxAsked => signals.Value.LootBoxAsked;

    public static Signal<Emote> OnEmoteEmit => signals.Value.OnEmoteEmit;

    /// <summary>A seat at the table has something to say.</summary>
    public static Signal<ActionBubbleData> OnActionBubbleEmit => signals.Value.OnActionBubbleEmit;
}
