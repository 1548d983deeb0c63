/*
 * Opens Banakil tables through MeldSample with a fixed hand, fire pile and score state, varying
 * the melds, the width, the older look and whether the player has drawn. All but the forty-card
 * sample pass through Open, which also picks the number of closed cards. The taking sample goes
 * further: it opens the table before the draw, shows the popup over it and presses one of its
 * cards.
 */
using Quorzel.Look;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<BanakilSamples>]

namespace Quorzel.Look;

sealed class BanakilSamples : ISamples
{
    const string State =
        """{"partnering":true,"round":"1","num_rounds":5,"overall_scores":[34,28,34,28],"team_scores":[34,28],"track_scores":[[[12,9],1,false]]}""";

    static readonly int[] mine = [7, 20, 46, 21, 22, 24, 29, 30, 32, 52, 0, 44, 51, 2, 3, 6],
        fire = [42, 37, 14, 4, 48, 28, 23, 7, 47];

    /// <summary>
    /// A key is a group, in steps of 100, plus the number of the meld within it. Full follows the
    /// same scheme: its meld 5 gets key 101 and the cards 14, 15 and 16.
    /// </summary>
    static readonly Dictionary<int, int[]> melds = new()
    {
        [0] = [40, 41, 26, 43],
        [200] = [8, 9, 10, 11, 12],
        [100] = [15, 16, 17, 18, 19],
        [300] = [12, 51, 38],
    };

    public static Dictionary<string, Action> All =>
        new()
        {
            ["banakil"] = () => Open(melds),
            ["banakil_wide"] = () => Open(melds, isWide: true),
            ["banakil_full"] = () => Open(Full()),
            ["banakil_full_wide"] = () => Open(Full(), isWide: true),
            ["banakil_forty"] = () =>
                new MeldSample
                {
                    Module = "Banakil",
                    Mine = [.. Enumerable.Range(0, 40)],
                    Closed = 8,
                    Melds = melds,
                    Fire = fire,
                    State = State,
                }.Open(),
            ["banakil_older"] = () => Open(melds, isOlder: true),
            ["banakil_older_wide"] = () => Open(melds, isWide: true, isOlder: true),
            ["banakil_take"] = () =>
            {
                // Taking comes before the draw, so the table must be opened as not yet drawn.
                Open(melds, hasDrawn: false);
                PopupsScheduler.Show(
                    new BasePopup("banakil_take_popup") { TemplatePath = "Prefabs/Popups/Games/Banakil/BanakilTakePopUp" }
                );
                // One of them is chosen.
                var cards = PopupsScheduler.GetPopupFromList("banakil_take_popup")!.SceneObject!.FindDeepChild("Cards")!;
                // Raises the click of the seventh child directly, so the popup's scene object and
                // at least seven children must exist by now.
                cards.Children[6].GetInChildren<Button>()!.Clicked.Raise();
            },
        };

    /// <summary>A dozen melds a side.</summary>
    static Dictionary<int, int[]> Full() =>
        Enumerable.Range(0, 24).ToDictionary(meld => meld % 4 * 100 + meld / 4, meld => Enumerable.Range(13 * (meld % 4) + 1, 3).ToArray());

    /// <summary>
    /// The parameter hides the field of the same name. More than four melds leave 2 closed cards,
    /// so the 24 of Full get 2 and the usual four get 11.
    /// </summary>
    static void Open(Dictionary<int, int[]> melds, bool isWide = false, bool hasDrawn = true, bool isOlder = false) =>
        new MeldSample
        {
            Module = "Banakil",
            Mine = mine,
            Closed = melds.Count > 4 ? 2 : 11,
            Melds = melds,
            Fire = fire,
            IsWide = isWide,
            IsOlder = isOlder,
            HasDrawn = hasDrawn,
            State = State,
        }.Open();
}
