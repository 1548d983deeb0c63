using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.DealJustSayNoPopUp>("Prefabs/Popups/Games/ZevizOvev/JustSayNoPopUp")]
[assembly: Template<Quorzel.DealJustSayNoPopUp>("Prefabs/Popups/Games/VororeroVizo/JustSayNoPopUp")]
[assembly: Template<Quorzel.DealJustSayNoPopUp>("Prefabs/Popups/Games/ZodadaDeal/JustSayNoPopUp")]

namespace Quorzel;

/// <summary>The player can stop what another one does to him, or let it happen.</summary>
sealed class DealJustSayNoPopUp : Component, ITemplate
{
    readonly List<DealCell> cells = [];

    public required DealAttack attack { get; init; }
    public required SceneObject cards { get; init; }
    public required GenericButton addButton { get; init; }

    public static SceneObject Build()
    {
        var grid = ReadingGrid.Of(2, new(176), Theme.Space.BetweenTargets);
        grid.Alignment = Alignment.UpperCenter;
        var popup = new DealJustSayNoPopUp
        {
            attack = new(),
            cards = new SceneObject("Cards") { Components = { grid } },
            addButton = DealPopup.Button("Stop", "deal.stop", Theme.Buttons.Red),
        };
        var skip = DealPopup.Button("Skip", "deal.accept", Theme.Buttons.Outline);
        popup.addButton.Clicked.AddListener(() => popup.Send(skip: false));
        skip.Clicked.AddListener(() => popup.Send(skip: true));
        return DealPopup.Build(
            "JustSayNoPopUp",
            popup,
            DealPopup.Narrow + 40,
            popup.attack,
            TablePopup.Title("zodadadeal.popup.just_say_no.protect_title"),
            popup.cards,
            popup.addButton,
            skip
        );
    }

    /// <param name="mycards">Those that may answer; entries of the state.</param>
    public void RenderCards(JArray mycards, JObject in_action)
    {
        Reset();
        attack.Show(in_action);
        // One of each kind is enough.
        foreach (
            var card in mycards
                .Where(card => DealGame.Current.Rules.Stoppers.Contains(DealHand.FaceOf(card)!.Name))
                .DistinctBy(card => DealHand.FaceOf(card)!.Name)
        )
        {
            var cell = new DealCell((int)card["val"]!, isSmall: true, isOffered: true);
            cell.Button.Clicked.AddListener(() => Toggle(cell));
            cells.Add(cell);
            cards.Children.Add(cell);
        }
        addButton.Interactable = false;
        Layouts.Mark(Transform);
    }

    /// <param name="skip">Lets it happen.</param>
    public void Send(bool skip)
    {
        var (chosen, action) = (cells.Find(cell => cell.IsChosen), GameStore.Read("in_action.action").ToText());
        Object.SetActive(false);
        if (!skip && chosen is not null)
            DealMoves.Stop(chosen.Value);
        else if (action == "take_property_from_all")
            DealGameUI.Instance?.AskForGift();
        else
            DealMoves.Accept();
    }

    protected override void WhenDisabled() => Reset();

    void Toggle(DealCell chosen)
    {
        foreach (var cell in cells)
            cell.IsChosen = cell == chosen && !cell.IsChosen;
        addButton.Interactable = chosen.IsChosen;
    }

    void Reset()
    {
        DealGroups.Clear(cards);
        cells.Clear();
    }
}
