using Newtonsoft.Json.Linq;

namespace Quorzel;

// The popups of the table. Each is made once, and shown again.
public sealed partial class DealGameUI
{
    const string Bank = "BankPopUp";

    readonly Dictionary<string, SceneObject> popupsMapper = [];

    public required SceneObject PopupsParent { get; init; }

    /// <summary>The name of the popup that is open, or of the topmost; empty for none.</summary>
    public string CurrentActivePopUp =>
        popupsMapper.Where(static popup => popup.Value.ActiveSelf).OrderBy(static popup => popup.Value.SiblingIndex).LastOrDefault().Key
        ?? "";

    /// <param name="prms">"val", and where the card goes or what else is to be sent with the colour.</param>
    /// <param name="changeByPlayer">The card lies on the table already, and has a colour.</param>
    public void ChooseColor(JObject prms, bool changeByPlayer) =>
        CreatePopup<DealChooseColorPopUp>("ColorPopUp").Enable(prms, changeByPlayer);

    public void ConfirmationPopUp(JObject prms, bool isRent) =>
        CreatePopup<DealRentAttachedPopUp>("RentAttachedPopup").Enable(prms, isRent);

    public void MoveActionCardToBank(JObject prms, CardController card) =>
        CreatePopup<DealMoveToBankPopUp>("MoveToBankPopUp").Enable(prms, card.Value);

    /// <summary>Offers all actions that a copying card can stand for.</summary>
    public void ChooseActionCard() => CreatePopup<DealAllActionsPopUp>("AllActionsPopUp").RenderCards();

    /// <summary>Offers what a card can bring back from the bank or the pile.</summary>
    public void ChooseActionCardToRestore(int cardValue, bool isCopy) =>
        CreatePopup<DealChooseActionPopUp>("ChooseActionPopUp").Enable(cardValue, isCopy);

    /// <param name="forceBurn">It cannot be put off.</param>
    public void ShowBurnPopUp(bool forceBurn) => CreatePopup<DealBurnPopUp>("BurnPopUp").Enable(forceBurn);

    /// <param name="screenSeat">Whose bank is shown, below all other popups.</param>
    public void BankPopUp(int screenSeat)
    {
        CreatePopup<DealBankPopUp>(Bank).Enable(screenSeat);
        popupsMapper[Bank].SetAsFirstSibling();
    }

    /// <summary>Closes all but the look into a bank, which belongs to no question.</summary>
    public void DisablePopUps()
    {
        foreach (var (name, popup) in popupsMapper)
        {
            if (name != Bank)
                popup.SetActive(false);
        }
    }

    T CreatePopup<T>(string name)
        where T : Component
    {
        if (!popupsMapper.TryGetValue(name, out var popup))
        {
            popup = popupsMapper[name] = Resources.Load<Template>($"Prefabs/Popups/Games/{Rules.Module}/{name}")!.Create(PopupsParent);
            popup.Name = name;
        }
        popup.SetActive(true);
        return popup.Get<T>()!;
    }
}
