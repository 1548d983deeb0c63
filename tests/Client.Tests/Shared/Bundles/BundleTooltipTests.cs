/*
 * Runs two reward tooltips against a scripted item catalogue and reads back the texts they put on
 * screen. Each test builds a canvas by hand, places the tooltip on it and replaces a first bundle
 * with the one from Several, so that a leftover would be noticed. Item names come from the
 * catalogue after Show has returned, which is why the tests wait on the host before they compare
 * those texts.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class BundleTooltipTests
{
    [Fact]
    public void A_bundle_tells_what_it_holds_and_nothing_of_the_one_before()
    {
        var server = new ScriptedCatalogue(
            new
            {
                id = 1,
                name = "Rose",
                item_version = 1,
            },
            new
            {
                id = 2,
                name = "Lamp",
                item_version = 1,
            }
        );
        using var host = server.Start();
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() } });
        var preview = RewardBundlePreview.Build();
        preview.Transform.AnchoredPosition = new(-500, 0);
        canvas.Children.Add(preview);
        var tooltip = RewardBundleTooltip.Build();
        canvas.Children.Add(tooltip);

        Setup(new() { tokens = 5, mini_items = [new() { id = 1 }] });
        host.Click("RewardBundle");
        // The answer for the first one is still on its way.
        tooltip.Get<RewardBundleTooltip>()!.Show(Several(), preview, maxCols: 3);
        // Several makes five lines: days, tokens, points and two items.
        host.Until(() => Lines().Length == 5);
        // Item 2 has an amount of 3 and 7 days in its details, so Lamp gets a prefix and a second
        // line. Item 1 has no details and shows its bare name.
        Assert.Equal(["3 Zorva days", "5 tokens", "7 XP", "<b>x3</b> Lamp\n7 days", "Rose"], Lines());
        // The preview stands 500 to the left, and the left edge of the tooltip must still lie
        // within the view.
        Assert.InRange(tooltip.FindDeepChild("Content")!.Get<Graphic>()!.WorldBounds.Min.X, Camera.Visible.Min.X, Camera.Visible.Max.X);

        tooltip.Get<RewardBundleTooltip>()!.Dismiss();
        host.Until(() => !tooltip.IsActive);
        Assert.Empty(Lines());

        void Setup(RewardBundle bundle) => preview.Get<RewardBundlePreview>()!.SetupPreview(bundle, tooltip);

        // Inactive labels are included, so the empty result after Dismiss means that the lines are
        // gone and not merely hidden.
        string[] Lines() => [.. tooltip.GetAllInChildren<RichLabel>(includeInactive: true).Select(label => label.Text)];
    }

    [Fact]
    public void A_place_in_a_ranking_tells_its_prizes_in_their_order()
    {
        var server = new ScriptedCatalogue(
            new
            {
                id = 2,
                name = "Cue",
                item_version = 1,
                applies_on = "pool_cue",
                rarity = "legendary",
                avatar = "https://pictures.example/cue.png",
            }
        );
        using var host = server.Start();
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() } });
        var tooltip = LeaderboardRewardTooltip.Build();
        canvas.Children.Add(tooltip);
        tooltip.Get<LeaderboardRewardTooltip>()!.renderDurationsOnPrizes = true;

        tooltip.Get<LeaderboardRewardTooltip>()!.Show(new() { tokens = 5 }, canvas);
        tooltip.Get<LeaderboardRewardTooltip>()!.Show(Several(), canvas);
        // The tiles for both items exist at once, with empty names until the catalogue answers.
        Assert.Equal(["5 Tokens", "Zorva", "7 Xp", "", ""], Tiles().Select(tile => tile.nameText.Text));
        // Tile 3 is the first item, after tokens, days and points.
        host.UntilSame(() => "LEGENDARY (7 days)", () => Tiles()[3].durationsText.Text, "the cue");
        // Its picture is still to come.
        Assert.True(Tiles()[3].beforeLoad.ActiveSelf);

        PowerEventReward[] Tiles() => [.. tooltip.GetAllInChildren<PowerEventReward>(includeInactive: true)];
    }

    /// <summary>
    /// Item 2 stands before item 1, so sorting by id would break the expected order.
    /// </summary>
    static RewardBundle Several() =>
        new()
        {
            tokens = 5,
            xps = 7,
            zorva_days = 3,
            mini_items = [new() { id = 2 }, new() { id = 1 }],
            items_details =
            [
                new()
                {
                    id = 2,
                    amount = 3,
                    duration_days = 7,
                },
            ],
        };
}
