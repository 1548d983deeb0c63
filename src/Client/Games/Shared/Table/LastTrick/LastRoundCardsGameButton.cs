using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.TableButton<Quorzel.LastRoundCardsGameButton>(Quorzel.ButtonGroup.Game, order: 20)]

namespace Quorzel;

/// <summary>Shows once more what was played to the last trick.</summary>
public sealed class LastRoundCardsGameButton : TableButton
{
    public override string Icon => "last-trick";

    public override string Term => "ingame.last_trick";

    public override bool IsOftenUsed => true;

    public override bool IsOffered => GameStore.gameModule is { LaysTricksAside: true } && !GameStore.InState("new_game");

    public override void ButtonClicked()
    {
        if (LastRoundUI.LastTrick is null)
        {
            ToastMessage.ShowText(I18n.T("ingame.last_trick.none"));
            return;
        }
        var name = GameStore.IsSixSeatedGame() ? "LastRoundPopUpSixCards" : "LastRoundPopUp";
        PopupsScheduler.Show(new BasePopup(name) { TemplatePath = "Prefabs/Popups/Games/" + name });
    }
}
