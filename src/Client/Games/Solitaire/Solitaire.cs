[assembly: GameModule<Quorzel.Solitaire>(Colour = 0xFF2D5063)]

namespace Quorzel;

/// <summary>Four foundations are built up from the aces. Who plays alone has so many moves, or so much time.</summary>
public sealed class Solitaire : PatienceModule
{
    public override TableSizes? Sizes => null;

    public override string ShowNewStartInvitePopup() =>
        IsSinglePlayerGame() ? "StartGamePopupSinglePlayer" : base.ShowNewStartInvitePopup();

    public bool IsSinglePlayerGame() => SolitaireHelper.IsSinglePlayerGame();

    /// <summary>Who has played alone sees his own summary at once. In an arena the end of a round is none for whoever goes on.</summary>
    public override string GetCurrentLB(bool suppressOwn)
    {
        var name = base.GetCurrentLB(suppressOwn);
        if (!GameStore.IsArena() && GameStore.GetNumPlayers() == 1 && name is "PreSummaryPopUp" or "GameSummaryNew" or "GameSummary")
        {
            preSummaryDisplayed = true;
            return "GameSummarySolitaireSinglePlayer";
        }
        if (!GameStore.IsArena() || name is "StartInvitePopUp" or "StartInvitePopUpNew")
            return name;
        var arena = ArenaHost.Current;
        return name is not ("PreSummaryPopUp" or "GameSummarySolo") ? ""
            : arena.ShowsSummary ? name
            : GamesHelper.AmIFinished() && !arena.IsChangingOver ? ResultPopup
            : "";
    }

    /// <summary>The next deal is heard when it has come.</summary>
    public override void PlaySounds(bool suppressOwn)
    {
        if (!GameStore.IsArena() || !ArenaHost.Current.IsChangingOver)
            base.PlaySounds(suppressOwn);
    }

    public override void Resign()
    {
        base.Resign();
        SolitaireHelper.LogResignGame();
    }

    /// <summary>Turns the next cards, or takes them up again.</summary>
    public static void TalonClicked() => Send(new() { ["action"] = "next_waste_page" });
}
