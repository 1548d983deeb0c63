/*
 * Checks the panel that counts a gain of tokens, points or days up on its bar and then leaves,
 * unless its caller keeps it. The constructor signs in a user with 1500 tokens and 130 points and
 * sets the level limits from which the bar text is worked out. Shown searches the scene anew at
 * each use and gives null once the panel is gone.
 */
namespace Quorzel.Client.Tests.Models;

public sealed class TopNotchTests : IDisposable
{
    readonly ClientHost host = new();

    public TopNotchTests()
    {
        Resources.Register(typeof(State).Assembly);
        Scenes.Place(new("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new()
                    {
                        id = 7,
                        game_tokens = 1500,
                        level = 2,
                        total_exp_points = 130,
                    },
                }
            )
        );
        // Level 2 runs from 100 to 1300 points, so 130 points read as 30 of 1,200.
        UniduxWrapper.State.GetState<SettingsState>().consts = new()
        {
            app_consts = new() { exp_levels = [new(), new() { min_exp = 100 }, new() { min_exp = 1300 }] },
        };
    }

    public void Dispose() => host.Dispose();

    static TopNotchToastPanel? Shown => Scenes.FindFirst<TopNotchToastPanel>();

    /// <summary>
    /// With Before the gain of 20 is not yet in the balance, so 1500 goes to 1520; with After it
    /// already is, so 1480 goes to 1500. Points work alike: 130 - 20 - 100 = 10. Level 3 has no
    /// next limit, so the text has no second number.
    /// </summary>
    [Theory]
    [InlineData("tokens", "Before", 2, "1500", "1520")]
    [InlineData("tokens", "After", 2, "1480", "1500")]
    [InlineData("tokens", "FromZero", 2, "0", "20")]
    [InlineData("xps", "After", 2, "10/1,200", "30/1,200")]
    [InlineData("xps", "After", 3, "10", "30")] // the last level
    [InlineData("zorva", "Before", 2, "0", "20")]
    public void A_gain_is_counted_in_sight_and_the_panel_leaves(string kind, string update, int level, string from, string to)
    {
        (SignedIn.User!.level, SignedIn.User.total_exp_points) = (level, level == 3 ? 1330 : 130);
        TopNotchToast.RenderRewardBundle(
            new()
            {
                tokens = kind == "tokens" ? 20 : 0,
                xps = kind == "xps" ? 20 : 0,
                zorva_days = kind == "zorva" ? 20 : 0,
            },
            Enum.Parse<UpdateType>(update)
        );
        Assert.Equal(from, Shown!.barText.Text);
        host.UntilSame(() => to, () => Shown!.barText.Text, "the new number");
        Assert.InRange(Shown!.Object.Get<Graphic>()!.WorldBounds.Max.Y, 0, Camera.Visible.Max.Y);
        host.Until(() => Shown == null, "the panel to leave");
    }

    [Fact]
    public void Whoever_keeps_the_panel_hides_it()
    {
        var panel = TopNotchToast.GetTopNotch();
        panel.RenderTokens(0, UpdateType.Before, autoDismiss: false, showBarTitle: true);
        // With autoDismiss off the panel must outlast this wait.
        host.Seconds(4);
        Assert.Equal("1500", Shown!.barText.Text);
        var wasThere = false;
        // The callback has to run while the panel is still in the scene, which wasThere records.
        panel.HideTopNotch(0.2f, () => wasThere = Shown != null);
        host.Until(() => Shown == null, "the panel to leave");
        Assert.True(wasThere);
    }
}
