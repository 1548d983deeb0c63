/*
 * Measures three reward popups from their opening until well after they have come in. Run prepares
 * what they look up: the user, the badge structure, the cached items and the canvas for popups.
 * Show then opens one popup, taps through it and dismisses it, and returns the costs. The same
 * popup objects are shown twice, and only the second showing is reported.
 */
using Quorzel.LevelUp;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Bench;

/// <summary>A new level, a chest with eight things and a new badge present themselves.</summary>
static class RewardShows
{
    /// <summary>
    /// The five items, together with tokens, days and xps, make up the eight things in the chest.
    /// </summary>
    const int Items = 5,
        Frames = 900;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(1080, 1620);
        stage.Host.Load(typeof(State).Assembly);
        Resources.Register(typeof(State).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        ((ScriptedWeb)stage.Host.Platform.Web).Answer = static _ =>
            ScriptedWeb.Text("""{"badges_progress": [{"badge_group_id": 1, "progress": 10}]}""");
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1, login = "Yousef" },
                    user_settings = new(),
                }
            )
        );
        // The thresholds run from 10 to 60. The scripted web answer reports a progress of 10 for
        // this group, which just reaches badge 1, the one claimed by the last popup.
        UniduxWrapper.Dispatch(
            AchievementsReducer.ActionCreator.UpdateStructure([
                new()
                {
                    badge_group_id = 1,
                    title = "badges.won",
                    badges =
                    [
                        .. Enumerable
                            .Range(1, 6)
                            .Select(static step => new Badge
                            {
                                id = step,
                                threshold = 10 * step,
                                rank = "gold",
                            }),
                    ],
                },
            ])
        );
        // The ids have to cover those in the reward below, which names items by id alone; the
        // cached entries supply the name and what an item applies to.
        for (var id = 1; id <= Items; id++)
            StorageHelper.UpdateCachedItemValue(
                new()
                {
                    id = id,
                    name = "Rose",
                    applies_on = "gift",
                },
                "{}",
                useIdAsKey: true
            );
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });

        // One bundle serves both the level popup and the chest, so a change here shifts the
        // figures of both.
        var reward = new RewardBundle
        {
            tokens = 2400,
            zorva_days = 1,
            xps = 120,
            mini_items = [.. Enumerable.Range(1, Items).Select(static id => new MiniItem { id = id })],
            items_details = [.. Enumerable.Range(1, Items).Select(static id => new ItemDetails { id = id, amount = 1 })],
        };
        // They fill the screen at once, as in the game.
        (string, BasePopup)[] shows =
        [
            (
                "A new level",
                new("level")
                {
                    TemplatePath = LevelUpPopUp.Path,
                    OpenAnimation = new(),
                    DismissAnimation = new(),
                    CloseBackground = false,
                    Parameters = new PopupParams().Set("Reward", reward).Set("NewLevel", 24).Set("DismissAction", null),
                }
            ),
            (
                "A chest with eight things",
                new("chest")
                {
                    TemplatePath = RewardBundlePopup.Path,
                    OpenAnimation = new(),
                    DismissAnimation = new(),
                    CloseBackground = false,
                    Parameters = new PopupParams().Set("Reward", reward),
                }
            ),
            (
                "A new badge",
                new BasePopup<AchievementsClaimingPopupParameters>("badge")
                {
                    TemplatePath = "Prefabs/Popups/AchievementsClaimPopup",
                    OpenAnimation = new(),
                    DismissAnimation = new(),
                    BlurBackground = true,
                    Parameters = new()
                    {
                        ClaimData = new() { badge_group_id = 1, badge_id = 1 },
                    },
                }
            ),
        ];
        foreach (var (what, popup) in shows)
        {
            // The first one of a run loads sounds and pictures.
            Show(stage, popup);
            yield return Costs.Line($"{what}: 99 % of the frames below", Show(stage, popup).Longest(0.99), "ms", 16);
        }
    }

    static Costs Show(Stage stage, BasePopup popup)
    {
        // The callback also runs during the warm-up frames, so the count starts below zero and
        // reaches 0 with the first measured frame. Starting at 0 would open the popup during the
        // warm-up and leave its costliest frames out of the figures.
        var frame = -Stage.WarmUp;
        var costs = stage.Measure(Frames, _ =>
        {
            if (frame == 0)
                PopupsScheduler.Show(popup);
            // Taps once every 60 frames, at 60, 120 and so on up to 840, if there is an active
            // object named Tap at that moment. A popup without one simply stays open.
            if (frame > 0 && frame % 60 == 0 && Scenes.Find("Tap") is { IsActive: true } chest)
                chest.Get<Button>()!.Clicked.Raise();
            frame++;
        });
        // Closing comes after the measurement, so it doesn't count, and the next popup doesn't
        // open on top of this one.
        PopupsScheduler.DismissAll();
        return costs;
    }
}
