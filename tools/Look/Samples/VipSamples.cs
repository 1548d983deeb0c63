/*
 * Stages the VIP road's cards and popups in made-up states, each under its name in All. Samples
 * that depend on the player's standing call Tell first, which fills the signed-in player's
 * settings, the shared app constants and the tiering details; only then is a card built or a popup
 * opened. Cards go through Place onto the light box canvas. The rewards and info popups skip Tell
 * and get their data straight through Init.
 */
using Quorzel.Interface;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.VIPTiering;

[assembly: Samples<VipSamples>]

namespace Quorzel.Look;

/// <summary>The road for players who spend tokens.</summary>
sealed class VipSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["vip_road"] = () => Show(1240, 1),
            ["vip_road_wish"] = () => Show(16_000, 2),
            ["vip_older"] = () =>
            {
                Tell(0, 1);
                // The 90 points stay 60 short of the threshold of 150 that Tell stores. They are
                // set before the bar is built.
                SignedIn.User!.vip_points = 90;
                Place(VIPProgressBar.Build());
            },
            ["vip_rewards"] = () =>
                PopupsScheduler.Show<VIPRewardsPopup>(new BasePopup("r") { TemplatePath = "Store/VIPs/VipRewardsPopup" })!.Init(Reward),
            ["vip_info"] = () =>
                PopupsScheduler
                    .Show<VIPMoreInfoPopup>(new BasePopup("i") { TemplatePath = "Store/VIPs/VipMoreInfoPopup" })!
                    .Init("https://pictures.example/a.png"),
            ["vip_request"] = () =>
            {
                // 16,000 tokens lie past the 15,000 of milestone 2, the one marked as a request.
                Tell(16_000, 2);
                VIPRequestRewardPopup.Open();
            },
            ["vip_confirm"] = () =>
            {
                // 31,000 is more than twice the 15,000 that milestone 2 needs.
                Tell(31_000, 2);
                PopupsScheduler.Show<VIPConfirmPopup>(new BasePopup("c") { TemplatePath = "VIPConfirmPopup" })!.Render("c1", "");
            },
        };

    /// <summary>
    /// Built anew on each read, so the popup and the milestone do not share one bundle.
    /// </summary>
    static QuorzelBundle Reward =>
        new()
        {
            tokens = 2400,
            xps = 120,
            items = BundleSamples.Items(3),
        };

    /// <summary>
    /// Takes the balance in tokens and the id of the next milestone, which must be 1 or 2 to match
    /// the road below. With 1,240 and 1 the player is 1,760 tokens short of the 3,000. A player
    /// must be signed in already, as Settings is used without a check.
    /// </summary>
    static void Tell(long balance, long next)
    {
        // Nine entries with the keys c0 to c8, all with the same two pictures.
        var colours = Enumerable
            .Range(0, 9)
            .ToDictionary(
                i => $"c{i}",
                _ => new Dictionary<string, string>
                {
                    ["color_url"] = "https://pictures.example/c.png",
                    ["table_url"] = "https://pictures.example/t.png",
                }
            );
        SignedIn.Settings!.vip_road_enabled = true;
        // This replaces consts as a whole, so constants set earlier do not outlast the call.
        UniduxWrapper.State.GetState<SettingsState>().consts = new()
        {
            app_consts = new()
            {
                vip_colors = colours,
                vip_points_threshold = 150,
                vip_point_value = 100,
            },
        };
        VIPTiering.VIPTiering.UpdateVIPDetails(
            new()
            {
                tokens_balance = balance,
                vip_point_in_tokens = 100,
                next_milestone_id = next,
                vip_road = new()
                {
                    milestones =
                    [
                        new()
                        {
                            id = 1,
                            tokens_needed = 3000,
                            reward = Reward,
                            image = "https://pictures.example/m.png",
                            points_icon = "https://pictures.example/m.png",
                        },
                        new()
                        {
                            id = 2,
                            tokens_needed = 15_000,
                            vip_request = true,
                            image = "https://pictures.example/m.png",
                        },
                    ],
                },
            }
        );
    }

    static void Show(long balance, long next)
    {
        // The state has to be in place before Build makes the card.
        Tell(balance, next);
        Place(VIPTieringProgress.Build());
    }

    static void Place(SceneObject card)
    {
        card.ActiveSelf = true;
        // The column fills the canvas, so that its group can centre the card within the screen
        // margin.
        var column = new SceneObject("Column")
        {
            Components =
            {
                new VerticalGroup
                {
                    Padding = new(Theme.Space.ScreenMargin),
                    Alignment = Alignment.MiddleCenter,
                    ExpandsWidth = true,
                },
            },
            Children = { card },
        };
        column.Transform.Fill();
        // The canvas must exist by now, or the lookup gives null and the sample throws.
        Scenes.Find("LightBoxCanvas")!.Children.Add(column);
    }
}
