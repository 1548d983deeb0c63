/*
 * Checks the defaults of UserSettings and how Clone handles its timer. Each test gets its own
 * host, which moves the clock that Time reads.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public sealed class UserSettingsTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Silence_of_the_server_leaves_the_defaults()
    {
        // An explicit null leaves the default of 5, the number 3 is read as true, and an unknown
        // key is skipped.
        var settings = Json.Read<UserSettings>("""{"min_rating_stars": null, "terms_popup_level": 3, "unheard_of": {}}""")!;

        Assert.Equal((5, 13), (settings.min_rating_stars, settings.user_min_tokens_to_transfer));
        Assert.Empty(settings.engine_patch_files!);
        Assert.Empty(settings.report_chat_rooms!);
        Assert.True(settings.terms_popup_level);
        Assert.False(settings.show_nps);
    }

    [Fact]
    public void The_second_copy_carries_the_times_that_the_first_one_settled()
    {
        host.Seconds(2);
        var settings = Json.Read<UserSettings>("""{"jls_info": {"ends_within": "600"}, "rooms_game_modules": ["Vavader"]}""")!;
        var end = Time.Now.AddSeconds(600);

        // Cloning also settles the timer on the source, but too late for the copy it returns. The
        // first copy therefore has null and 0, and the second carries the end counted from second
        // 2, not from second 7.
        var first = settings.Clone();
        host.Seconds(5);
        var second = settings.Clone();

        Assert.Equal((null, 0f), (first.jls_info_timer, first.realtimeSinceStartup));
        Assert.Equal(end, second.jls_info_timer);
        Assert.Equal(2, second.realtimeSinceStartup, 0.1f);
        Assert.NotSame(settings.rooms_game_modules, second.rooms_game_modules);
        Assert.Equal(["Vavader"], second.rooms_game_modules!);
    }
}
