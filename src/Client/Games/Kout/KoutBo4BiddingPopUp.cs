using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Rules.Kout;

[assembly: Template<Quorzel.KoutBo4BiddingPopUp>("Prefabs/Popups/Games/All/KoutBo4BidPopUp")]

namespace Quorzel;

/// <summary>Asks for a bid from five to nine. The lowest and the highest have names.</summary>
sealed class KoutBo4BiddingPopUp : StateWidget, ITemplate
{
    const string NoteKey = "KoutBabHint";
    const float Gap = Theme.Space.BetweenTargets;

    // Whoever is asked twice in a row keeps the popup.
    protected override string[] events { get; } = ["change:gs", "change:gs:hs:bid", "change:gs:hs:finished_bidding"];

    public required GenericButton malzoomBabButton { get; init; }

    /// <summary>From six to nine.</summary>
    public required GenericButton[] bids { get; init; }
    public required GenericButton passButton { get; init; }

    /// <summary>Explains the lowest bid while it can be made.</summary>
    public required SceneObject note { get; init; }

    /// <summary>Stands where others may pass.</summary>
    public required SceneObject mustBid { get; init; }

    public static SceneObject Build()
    {
        GenericButton[] numbers =
        [
            .. Enumerable
                .Range(KoutRules.LowestBid + 1, 3)
                .Select(static bid => Button("Bid" + bid.ToString(CultureInfo.InvariantCulture))),
        ];
        foreach (var button in numbers)
            (button.Type, button.Text) = (Theme.Display3, button.Object.Name[^1..]);
        var (bab, bawn, pass) = (Button("MalzoomBab"), Button("Bawn"), Button("PassButton"));
        (bab.Term, bawn.Term, pass.Term, pass.Surface) = (
            "koutbo4.popups.choose_bid.bab",
            "koutbo4.popups.choose_bid.bawn",
            "games.pass",
            Theme.Buttons.Outline
        );
        var row = new Row("Numbers", Gap) { ExpandsWidth = true };
        foreach (var button in numbers)
            row.Children.Add(button);
        var note = FirstTimeNote.Build("koutbo4.hint.bab", NoteKey);
        note.ActiveSelf = false;
        var mustBid = new Words("MustBid", Theme.Caption1, Theme.Mist, wraps: true) { Term = "ingame.bid.must" };
        return QuestionPopup.Build(
            "KoutBo4BidPopUp",
            "ingame.bid.title",
            new KoutBo4BiddingPopUp
            {
                malzoomBabButton = bab,
                bids = [.. numbers, bawn],
                passButton = pass,
                note = note,
                mustBid = mustBid,
            },
            bab,
            row,
            PopupPanel.Buttons(bawn, pass),
            mustBid,
            note
        );
    }

    public override void Change()
    {
        var bid = (int)GameStore.Read("hs.bid", 0);
        var areOthersFinished = GameStore.GetNumFinishedBidding() >= GameStore.GetNumPlayers() - 1;
        var isForced = (bool)GameStore.Read("hs.forced_to_bid", false) || (bid == 0 && areOthersFinished);
        malzoomBabButton.Object.SetActive(bid < KoutRules.LowestBid);
        mustBid.SetActive(isForced);
        note.SetActive(bid < KoutRules.LowestBid && !isForced && (note.ActiveSelf || FirstTimeNote.IsDue(NoteKey)));
        malzoomBabButton.Object.GetInChildren<LocalizedText>(includeInactive: true)!.Term = isForced
            ? "koutbo4.popups.choose_bid.malzoom"
            : "koutbo4.popups.choose_bid.bab";
        for (var i = 0; i < bids.Length; i++)
            bids[i].Object.SetActive(bid < i + KoutRules.LowestBid + 1);
        passButton.Object.SetActive(bid > 0 || !areOthersFinished);
    }

    protected override void WhenCreated()
    {
        malzoomBabButton.Clicked.AddListener(() => Bid(KoutRules.LowestBid));
        for (var i = 0; i < bids.Length; i++)
        {
            var bid = i + KoutRules.LowestBid + 1;
            bids[i].Clicked.AddListener(() => Bid(bid));
        }
        passButton.Clicked.AddListener(() => GameStore.UpdateGameState(new JObject { ["action"] = "bid" }));
    }

    static void Bid(int bid) =>
        GameStore.UpdateGameState(new JObject { ["action"] = "bid", ["bid"] = bid.ToString(CultureInfo.InvariantCulture) });

    static GenericButton Button(string name) =>
        new(name)
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonL,
            Padding = default,
            Height = Theme.ButtonHeight.Medium,
        };
}
