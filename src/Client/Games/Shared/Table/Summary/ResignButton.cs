/*
 * Offers giving up while a hand is being played, to someone who plays and where the state shows
 * the button. The state has two flags: show_resign_button decides whether the button is there,
 * can_resign whether it is allowed at this moment. A click is left to the game module.
 */
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.TableButton<Quorzel.ResignButton>(Quorzel.ButtonGroup.Game, order: 90)]

namespace Quorzel;

/// <summary>Lets a player give up the game, where its rules know of that.</summary>
public sealed class ResignButton : TableButton
{
    readonly string[] resignEvents = ["change:gs", "change:gs:hs:player_turn"];

    public override string Icon => "resign";

    public override string Term => "ingame.resign";

    public override bool IsOffered => GameStore.InState("in_hand") && GameStore.IAmPlaying() && IsResignEnabled();

    public static bool IsResignEnabled() => (bool)GameStore.Read("show_resign_button", false);

    public static bool CanResign() => (bool)GameStore.Read("can_resign", false);

    public static void ShowResignPopup()
    {
        // Asked again here, since this static method can be called without the button.
        if (CanResign())
            PopupsScheduler.Show(new BasePopup(ResignPopup.Id) { TemplatePath = "Prefabs/Popups/Games/ResignPopUp" });
        else
            Remark.Say("resign_warning", "ingame.cannot_resign");
    }

    public override void ButtonClicked() => GameStore.gameModule?.AskToResign();

    public void CheckResign() => ShowWhetherAllowed(CanResign());

    protected override void WhenEnabled()
    {
        GameEventManager.On(this, resignEvents, CheckResign);
        // The events tell only of later changes, so the present state is read once at the start.
        CheckResign();
    }
}
