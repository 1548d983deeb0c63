[assembly: GameModule<Quorzel.Solitaire>(Colour = 0xFF2D5063)]

namespace Quorzel;

/// <summary>Four foundations are built up from the aces. Who plays alone has so many moves, or so much time.</summary>
public sealed class Solitaire : PatienceModule
{
    public override string ShowNewStartInvitePopup() => IsSinglePlayerGame() ? "StartGamePopupSinglePlayer" : base.ShowNewStartInvitePopup();

    public bool IsSinglePlayerGame() => SolitaireHelper.IsSinglePlayerGame();

    /// <summary>Turns the next cards, or takes them up again.</summary>
    public static void TalonClicked() => Send(new() { ["action"] = "next_waste_page" });
}
