/*
 * Lets the player mark two of the five others and send them together. Build makes the tiles, the
 * counter and the submit button; WhenCreated wires the presses to TogglePlayer and SubmitPartners.
 * Which tiles are chosen is held in their yellow borders alone, so Change, TogglePlayer and
 * SubmitPartners all work on that one mark. Whatever alters a border must call ShowCount
 * afterwards, or counter and button fall behind.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.ChooseTwoPartnersPopUp>("Prefabs/Popups/Games/KoutBo6/KoutBo6ChoosePartnerPopUp")]

namespace Quorzel;

/// <summary>Asks which two of the others play with the player.</summary>
sealed class ChooseTwoPartnersPopUp : StateWidget, ITemplate
{
    const int Players = 6,
        Partners = 2;

    protected override string[] events { get; } = ["change:gs:players_info"];

    public required PlayerTile[] players { get; init; }
    public required Label partnersSelectedTxt { get; init; }
    public required GenericButton submitBtn { get; init; }
    public required SceneObject refused { get; init; }

    /// <summary>Whoever is asked twice at a table was refused.</summary>
    long? chosenAt;

    /// <summary>
    /// A lazy query over the borders: each use looks at them anew, so a count taken after a toggle
    /// already includes it.
    /// </summary>
    IEnumerable<PlayerTile> Selected => players.Where(static player => player.YellowBorder.ActiveSelf);

    public static SceneObject Build()
    {
        var tiles = PlayerTile.ForOthers(Players);
        var refused = TablePopup.Text("partners.refused");
        var count = Theme.ButtonM.Label(Theme.Ivory);
        var submit = new GenericButton("Submit")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonM,
            Term = "partners.submit",
            Children = { new Words("Count", count) },
        };
        return QuestionPopup.Build(
            "ChooseTwoPartnersPopUp",
            "partners.choose_two.title",
            new ChooseTwoPartnersPopUp
            {
                players = tiles,
                partnersSelectedTxt = count,
                submitBtn = submit,
                refused = refused,
            },
            refused,
            PlayerTile.Grid(tiles),
            submit
        );
    }

    /// <summary>Others may have sat down meanwhile, so the choice begins afresh.</summary>
    public override void Change()
    {
        // Equal IDs mean that this popup has already sent a choice in the same game; in another
        // game the old ID no longer matches.
        refused.SetActive(chosenAt is not null && chosenAt == GameStore.GameID);
        for (var i = 0; i < players.Length; i++)
        {
            // Seats wrap round the fixed six: for a player at seat 4 the tiles stand for 5, 0, 1,
            // 2 and 3.
            players[i].Show((GameStore.GetMyIndex() + i + 1) % Players);
            players[i].YellowBorder.SetActive(false);
        }
        ShowCount();
    }

    public void TogglePlayer(PlayerTile player)
    {
        // A chosen tile can be released at any time, but a third can't be added: with two marked,
        // pressing another changes nothing until one is released.
        if (player.YellowBorder.ActiveSelf || Selected.Count() < Partners)
            player.YellowBorder.SetActive(!player.YellowBorder.ActiveSelf);
        ShowCount();
    }

    public void SubmitPartners()
    {
        GameStore.UpdateGameState(
            new JObject { ["action"] = "choose", ["partners"] = new JArray(Selected.Select(static player => player.Seat)) }
        );
        chosenAt = GameStore.GameID;
        Object.SetActive(false);
    }

    protected override void WhenCreated()
    {
        foreach (var player in players)
            player.Clicked.AddListener(() => TogglePlayer(player));
        submitBtn.Clicked.AddListener(SubmitPartners);
    }

    void ShowCount()
    {
        // The button works at exactly two, which is what keeps SubmitPartners from sending fewer.
        // One marked tile gives "(1/2)" and a dead button.
        var count = Selected.Count();
        partnersSelectedTxt.Text = string.Create(CultureInfo.InvariantCulture, $"({count}/{Partners})");
        submitBtn.Interactable = count == Partners;
    }
}
