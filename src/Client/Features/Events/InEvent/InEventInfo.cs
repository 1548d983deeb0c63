using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.InEventInfo>("GameEvents/EventsInfoPopUp")]

namespace Quorzel;

/// <summary>How the open event is played, in a line for each rule.</summary>
sealed class InEventInfo : Component, ITemplate
{
    const string Term = "game_events_info.";

    public required SceneObject Lines { get; init; }

    public static SceneObject Build()
    {
        var lines = PopupPanel.Field("Rules");
        return new PopupPanel("EventInfo", "info")
        {
            Components = { new InEventInfo { Lines = lines } },
            Children = { PopupPanel.Header("game_events.in_event.event_rules.title"), lines },
        };
    }

    protected override void WhenEnabled()
    {
        var slice = UniduxWrapper.State.GetState<GameEventState>();
        if (slice.currentEvent is not { } open)
            return;
        Lines.DestroyChildrenNow();
        Add("game_module", "GM", Translate(GameOf(open, slice.currentUser)));
        Add("type", "TYPE", Translate(Term + (open.full_length_games ? "full_game" : "one_round")));
        Add("entry_fee", "FEE", open.entry_fee.Grouped());
        if (!open.has_leaderboard)
            Add("num_levels", "LEVELS", open.num_levels.Grouped());
        Add("challenge_retake", "STATUS", Translate(Term + "retake_" + (open.retake_event ? "on" : "off")));
        Add("renew", "LIVES", open.max_revivals.Grouped());
        Add("challenge_leaderboard", "STATUS", Translate(Term + "leaderboard_" + (open.has_leaderboard ? "on" : "off")));
    }

    void Add(string suffix, string parameter, string value)
    {
        var text = new LocalizedText { Term = Term + suffix };
        text.SetParameter(parameter, value);
        Lines.Children.Add(new Words(suffix, Theme.Body1, Theme.Ivory, atStart: true, wraps: true) { Component = text });
    }

    static string GameOf(GameEvent open, GameEventUser? user) =>
        open.game_modules is not { Count: > 0 } games ? "games." + open.game_module
        : user?.selected_game_module is { } chosen ? "games." + chosen
        : games.Count == 1 ? "games." + games[0][0]
        : Term + "no_selected_game";

    static string Translate(string term) => I18n.TFixer(term);
}
