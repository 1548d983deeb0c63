using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.DealChooseActionPopUp>("Prefabs/Popups/Games/ZevizOvev/ChooseActionPopUp")]
[assembly: Template<Quorzel.DealChooseActionPopUp>("Prefabs/Popups/Games/VororeroVizo/ChooseActionPopUp")]
[assembly: Template<Quorzel.DealChooseActionPopUp>("Prefabs/Popups/Games/ZodadaDeal/ChooseActionPopUp")]

namespace Quorzel;

/// <summary>An action card comes back from the player's bank, or from the pile.</summary>
sealed class DealChooseActionPopUp : DealCardsPopUp, ITemplate
{
    int card;
    bool isAbraKadabra;

    public static SceneObject Build()
    {
        var popup = new DealChooseActionPopUp
        {
            gridParent = Grid(),
            chooseButton = DealPopup.Button("Choose", "deal.take", Theme.Buttons.Green),
        };
        var close = DealPopup.Back();
        popup.chooseButton.Clicked.AddListener(popup.Send);
        close.Clicked.AddListener(popup.Close);
        return DealPopup.Build(
            "ChooseActionPopUp",
            popup,
            DealPopup.ThreeLarge,
            TablePopup.Title("deal.choose_card_back"),
            popup.gridParent,
            popup.About(),
            PopupPanel.Buttons(popup.chooseButton, close)
        );
    }

    public void Enable(int cardValue, bool isCopy)
    {
        (card, isAbraKadabra) = (cardValue, isCopy);
        var source = GameStore.GetStack(
            DealGame.Current.List[cardValue].Name == "shobeek_lobeek" ? $"bank_{GameStore.GetMyIndex()}" : DealPlays.Discards
        );
        chooseButton.Interactable = false;
        RenderCards(source.Where(entry => DealHand.FaceOf(entry)!.IsAction).Select(entry => (int)entry["val"]!), source.Count, Toggle);
    }

    public void Send()
    {
        if (cells.Find(cell => cell.IsChosen) is not { Value: var chosen })
            return;
        Close();
        var move = new JObject
        {
            ["val"] = card,
            ["toStack"] = DealPlays.Discards,
            ["chosen_card"] = chosen,
        };
        if (DealGame.Current is not VororeroVizo)
            move["abra_kadabra"] = isAbraKadabra;
        DealMoves.MoveCards(move);
    }

    void Toggle(DealCell chosen)
    {
        foreach (var cell in cells)
            cell.IsChosen = cell == chosen && !cell.IsChosen;
        chooseButton.Interactable = chosen.IsChosen;
    }
}
