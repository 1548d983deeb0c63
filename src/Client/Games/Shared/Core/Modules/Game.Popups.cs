using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

public abstract partial class Game
{
    /// <summary>The end is explained before the summary comes.</summary>
    public virtual bool UsePreSummaryPopup => true;

    public virtual bool ShowCardStylePopup() => false;

    /// <summary>The popup of a table that waits for its game to start.</summary>
    public virtual string ShowNewStartInvitePopup() =>
        GamesHelper.ShouldShowNewStartInvitePopup() ? "StartInvitePopUpNew" : "StartInvitePopUp";

    /// <summary>Asks whether the player gives the game up, or says why that is not possible.</summary>
    public virtual void AskToResign() => ResignButton.ShowResignPopup();

    /// <summary>The server ends the game, and that brings the summary.</summary>
    public virtual void Resign() => GameStore.UpdateGameState(new JObject { ["action"] = "resign" });

    /// <summary>A new state has come: its end is still to be explained.</summary>
    public virtual void ResetPopUpBeforeGameSummary() => preSummaryDisplayed = false;

    /// <summary>The name of the popup that the state calls for; empty for none.</summary>
    /// <param name="suppressOwn">Leaves out what a game adds, for games derived from it.</param>
    public virtual string GetCurrentLB(bool suppressOwn)
    {
        var playing = GameStore.IAmPlaying();
        var name = PopupOf(GameStore.Read("state").ToText(), playing);
        // Who only watches a competition sees its popups, but is never idle.
        if (playing && GameStore.IsIdle(GameStore.GetMyIndex()) && !GameStore.InState("after_hands"))
            return "IdlePopUp";
        if (GameStore.InState("paused"))
            return "PausedPopUp";
        return name;
    }

    string PopupOf(string state, bool playing)
    {
        if (state == "after_hands")
            return SummaryPopup();
        if (!playing && (!GameStore.IsCompetition() || GameStore.recording))
            return "";
        if (state is "new_game" or "game_ready")
            return ShowNewStartInvitePopup();
        if (!playing)
            return "";
        return state switch
        {
            "partnering" => PartneringPopup(),
            "ai_selecting" => "ChooseAIPopup",
            _ => "",
        };
    }

    static string PartneringPopup()
    {
        var me = GameStore.GetMyIndex();
        var chosen = GameStore.Read("partner_with") as JArray ?? [];
        if (chosen.Count == 0)
            return (int?)GameStore.Read("partner_chooser") == me ? "ChoosePartnerPopUp" : "";
        var accepted = GameStore.Read("accepted_partnering")?.Count() ?? 0;
        var isAsked = accepted == 0 || (GameStore.IsSixSeatedGame() && accepted < 2);
        return isAsked && chosen.Any(seat => (int)seat == me) ? "AcceptPartnerPopUp" : "";
    }

    string SummaryPopup()
    {
        var name =
            !preSummaryDisplayed && UsePreSummaryPopup ? "PreSummaryPopUp"
            : GameStore.recording || (bool)GameStore.Read("no_summary", false) ? ""
            : GameStore.IsArena() ? "GameSummarySolo"
            : SignedIn.Settings is { new_game_summary: true } ? "GameSummaryNew"
            : "GameSummary";
        Analytics.Log("currentLB " + name);
        return name;
    }
}
