/*
 * Opens tables with a hand of cards and melds laid out in numbered places, in normal, wide and
 * older forms. Most samples go through Open, which fills a MeldSample; the others build one
 * themselves to set a module, a state or the older form. Score and go-down popups are shown only
 * after the table is open.
 */
using Quorzel.Look;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<HandSamples>]

namespace Quorzel.Look;

sealed class HandSamples : ISamples
{
    /// <summary>Kings, sevens to nines of clubs, and others.</summary>
    static readonly int[] mine = [11, 24, 37, 44, 45, 46, 36, 23, 0, 3, 14, 21, 35, 41, 52];

    /// <summary>
    /// Keys are places on the table and values the cards lying there. The dictionary is shared by
    /// many samples, so add to a copy, as the hand_concan samples do with new(melds).
    /// </summary>
    static readonly Dictionary<int, int[]> melds = new()
    {
        [8] = [12, 25, 51],
        [9] = [19, 20, 21, 22],
        [4] = [58, 59, 60],
        [12] = [4, 5, 6],
        [13] = [63, 35, 48],
    };

    /// <summary>Every place is taken, and some melds have grown.</summary>
    static readonly Dictionary<int, int[]> full = Enumerable
        .Range(0, 16)
        .ToDictionary(place => place, place => Enumerable.Range(13 * (place % 4), 3 + place % 3 + (place == 6 ? 3 : 0)).ToArray());

    /// <summary>
    /// The full samples lay melds in places 0 to 15. Place 5 starts at 13 * 1 and has 3 + 2 cards,
    /// 13 to 17; place 6 starts at 26 and has three extra, 26 to 31. The hand_concan samples add
    /// places 16 and 17 beyond these.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["hand"] = () => Open(mine, melds),
            ["hand_wide"] = () => Open(mine, melds, isWide: true),
            ["hand_full"] = () => Open([.. Enumerable.Range(0, 15)], full),
            ["hand_full_wide"] = () => Open([.. Enumerable.Range(0, 15)], full, isWide: true),
            ["hand_concan"] = () => Open(mine, new(melds) { [16] = [.. Enumerable.Range(13, 11)], [17] = [3, 16, 29, 42] }),
            ["hand_concan_wide"] = () =>
                Open(mine, new(melds) { [16] = [.. Enumerable.Range(13, 11)], [17] = [3, 16, 29, 42] }, isWide: true),
            ["hand_older"] = () =>
                new MeldSample
                {
                    Mine = mine,
                    Melds = melds,
                    IsOlder = true,
                }.Open(),
            ["hand_older_wide"] = () =>
                new MeldSample
                {
                    Mine = mine,
                    Melds = melds,
                    IsOlder = true,
                    IsWide = true,
                }.Open(),
            ["hand_for_two"] = () =>
                Open(
                    mine,
                    new()
                    {
                        [0] = [1, 2, 3],
                        [1] = [12, 25, 51],
                        [8] = [19, 20, 21, 22],
                        [9] = [58, 59, 60],
                    },
                    players: 2
                ),
            ["hand_scores"] = () => ShowScores(isWide: false),
            ["hand_scores_wide"] = () => ShowScores(isWide: true),
            ["hand_scores_none"] = () => ShowScores(isWide: true, rounds: "[]"),
            ["concan_go_down"] = () =>
            {
                new MeldSample
                {
                    // The hand already holds 16, so the run from 13 to 23 has 16 + 54 = 70 in its
                    // place, which keeps the values distinct.
                    Module = "Concan",
                    Mine = [3, 16, 29, 13, 14, 15, 16 + 54, 17, 18, 19, 20, 21, 22, 23, 0],
                    Melds = melds,
                    State =
                        """{"partnering":false,"round":"4","num_rounds":5,"concan_event_flag":true,"concan_declarations":[true,null,null,null],"game_options":{"play_timeout":20,"final_score":null},"overall_scores":[57,120,86,41],"team_scores":null}""",
                }.Open();
                PopupsScheduler.Show(new BasePopup(GoDownPopUp.Id) { TemplatePath = GoDownPopUp.Path });
            },
            ["hand_go_down"] = () =>
            {
                Open(mine, melds);
                PopupsScheduler.Show(new BasePopup(GoDownPopUp.Id) { TemplatePath = GoDownPopUp.Path });
            },
        };

    /// <summary>
    /// Rounds is raw JSON put into track_scores. In the default, each column adds up to
    /// overall_scores: 30 - 30 + 41 + 16 = 57 for the first player. The number after the scores is
    /// the index of the player with -30. Change these together; "[]" shows the table with no
    /// rounds.
    /// </summary>
    static void ShowScores(
        bool isWide,
        string rounds = "[[[30,25,41,-30],3,false],[[-30,40,20,61],0,false],[[41,30,-30,40],2,false],[[16,25,55,-30],3,true]]"
    )
    {
        new MeldSample
        {
            Mine = mine,
            Melds = melds,
            IsWide = isWide,
            State =
                $$"""{"partnering":false,"round":"5","num_rounds":5,"game_options":{"play_timeout":20,"final_score":null},"overall_scores":[57,120,86,41],"team_scores":null,"track_scores":{{rounds}}}""",
        }.Open();
        VavaderSamples.ShowScores();
    }

    /// <summary>
    /// The melds parameter hides the static field of the same name, so callers must pass the field
    /// explicitly.
    /// </summary>
    static void Open(int[] hand, Dictionary<int, int[]> melds, bool isWide = false, int players = 4) =>
        new MeldSample
        {
            Mine = hand,
            Melds = melds,
            IsWide = isWide,
            Players = players,
        }.Open();
}
