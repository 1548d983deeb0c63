using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.DealAllActionsPopUp>("Prefabs/Popups/Games/ZevizOvev/AllActionsPopUp")]
[assembly: Template<Quorzel.DealAllActionsPopUp>("Prefabs/Popups/Games/VororeroVizo/AllActionsPopUp")]
[assembly: Template<Quorzel.DealAllActionsPopUp>("Prefabs/Popups/Games/ZodadaDeal/AllActionsPopUp")]

namespace Quorzel;

/// <summary>A card that copies others can stand for each action that makes sense now.</summary>
sealed class DealAllActionsPopUp : DealCardsPopUp, ITemplate
{
    public static SceneObject Build()
    {
        var popup = new DealAllActionsPopUp
        {
            gridParent = Grid(),
            chooseButton = DealPopup.Button("Choose", "deal.play", Theme.Buttons.Green),
        };
        var close = DealPopup.Back();
        popup.chooseButton.Clicked.AddListener(popup.Send);
        close.Clicked.AddListener(popup.Close);
        return DealPopup.Build(
            "AllActionsPopUp",
            popup,
            DealPopup.ThreeLarge,
            TablePopup.Title("deal.choose_action"),
            popup.gridParent,
            popup.About(),
            PopupPanel.Buttons(popup.chooseButton, close)
        );
    }

    public void RenderCards()
    {
        var list = DealGame.Current.List.All;
        // One of each kind, but every rent: each has colours of its own.
        int[] kinds = [.. Enumerable.Range(0, list.Count).Where(value => list[value].IsAction).DistinctBy(value => list[value].Picture)];
        chooseButton.Interactable = false;
        RenderCards(kinds.Where(DealPlays.CanCopy), kinds.Length, Choose);
    }

    public void Send()
    {
        if (cells.Find(cell => cell.IsChosen) is not { Value: var value } || DealGameUI.Instance is not { } table)
            return;
        Close();
        var (face, move) = (
            DealGame.Current.List[value],
            new JObject
            {
                ["val"] = value,
                ["toStack"] = DealPlays.Discards,
                ["abra_kadabra"] = true,
            }
        );
        if (face.Name is "shobeek_lobeek" or "take_from_fire")
            table.ChooseActionCardToRestore(value, isCopy: true);
        else if (face.Name == "rent")
            table.PromptForRentColorSet(move);
        else if (face.IsBuilding)
            table.PromptForBuilding(value, isCopy: true);
        else
            DealMoves.MoveCards(move);
    }

    /// <summary>A second press keeps the card chosen.</summary>
    void Choose(DealCell chosen)
    {
        foreach (var cell in cells)
            cell.IsChosen = cell == chosen;
        chooseButton.Interactable = true;
    }
}
