/*
 * Feeds server commands about points, the safe and general messages straight into MuxReceiver,
 * without passing them through a socket. Each test then reads the signed-in player, the settings
 * or the popup list. The OnlineHost supplies the user and constants that the handlers change, and
 * is built anew for each case because xUnit creates one instance of the class per case.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

[assembly: FrameExample(
    "mergeUser",
    """[{"id": 1001, "login": "Huda", "game_tokens": 7, "level": 3, "default_games": ["Vavader"], "emote_items": [{"name": "wave", "item_version": 2}], "collectables": [{"id": 1}], "suggested_competitions": {"competitions": [{"id": 9}], "selected_competiton_index": 0}}]"""
)]
[assembly: FrameExample("should_fetch_suggested_competition", "[true]")]

namespace Quorzel.Client.Tests.Connection;

/// <summary>What the server tells a player outside of games.</summary>
public sealed class ProgressTests : IDisposable
{
    readonly OnlineHost online = new();

    public void Dispose() => online.Dispose();

    /// <summary>
    /// A threshold belongs to the level it opens: 99 points give level 1, 100 give 2 and 300 give
    /// 3. The player starts at level 2, so 99 points lower the level while the highest level stays
    /// at 2.
    /// </summary>
    [Theory]
    [InlineData(99, 1, 2, false)]
    [InlineData(100, 2, 2, false)]
    [InlineData(299, 2, 2, false)]
    [InlineData(300, 3, 3, true)]
    [InlineData(5000, 3, 3, true)]
    public void Points_decide_the_level(int points, int level, int highest, bool hasRisen)
    {
        UniduxWrapper.State.GetState<SettingsState>().consts!.app_consts!.exp_levels =
        [
            new(),
            new() { min_exp = 100 },
            new() { min_exp = 300 },
        ];
        (SignedIn.User!.level, SignedIn.User.max_level) = (2, 2);
        // The result tells whether the level has risen, not whether points came in: 299 points
        // leave level 2 as it was and give false.
        Assert.Equal(hasRisen, MuxReceiver.HandleUpdateXpsPoints(["updateExpPoints", new JObject { ["exp_points"] = points }]));
        Assert.Equal((level, highest, points), (SignedIn.User.level, SignedIn.User.max_level, SignedIn.User.total_exp_points));
    }

    /// <summary>
    /// Null clears the date, and text that is no date gives the default of DateTime, 0001-01-01.
    /// The last row has the field's name only inside a note, so the old date of 2020 must survive.
    /// </summary>
    [Theory]
    [InlineData("""{"next_allowed_purchase":null}""", null)]
    [InlineData("""{"next_allowed_purchase":"2026-05-01T10:00:00Z","tokens":"5"}""", "2026-05-01")]
    [InlineData("""{"next_allowed_purchase":"soon"}""", "0001-01-01")]
    [InlineData("""{"note":"next_allowed_purchase, tokens"}""", "2020-01-01")]
    public void The_safe_opens_when_the_server_says(string update, string? day)
    {
        SignedIn.Settings!.safe = new() { next_allowed_purchase = new(2020, 1, 1) };
        MuxReceiver.ExecCommand(["updateSafeUser", JObject.Parse(update)]);
        Assert.Equal(day, SignedIn.Settings.safe.next_allowed_purchase?.ToString("yyyy-MM-dd"));
    }

    [Fact]
    public void A_message_takes_the_place_of_the_last()
    {
        foreach (var text in new[] { "First", "Second" })
            MuxReceiver.ExecCommand(["genericMessage", new JObject { ["en"] = text }]);
        Assert.Equal("Second", PopupsScheduler.GetPopupFromList("generic_message_lb")!.Message);
    }

    /// <summary>
    /// Neither message has a text the client can show: one is in Turkish only, the other names an
    /// unknown key. An empty popup must not appear.
    /// </summary>
    [Fact]
    public void A_message_in_languages_of_others_opens_nothing()
    {
        MuxReceiver.ExecCommand(["genericMessage", new JObject { ["tr"] = "Merhaba" }]);
        MuxReceiver.ExecCommand(["localizedGenericMessage", "nothing.known"]);
        Assert.False(PopupsScheduler.ContainsPopup("generic_message_lb"));
    }
}
