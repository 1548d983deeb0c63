using Quorzel.Client.Tests.Connection;
using Quorzel.QuorzelLeague;

namespace Quorzel.Client.Tests.League;

public sealed class SeasonTests : IDisposable
{
    readonly ScriptedServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void The_hours_of_play_are_counted_down_whatever_else_changes()
    {
        server.Host.Frames();
        var screen = Place(LeagueRenderer.Build()).Get<LeagueRenderer>()!;
        UniduxWrapper.Dispatch(
            LeagueReducer.ActionCreator.UpdateLeague(
                new()
                {
                    id = 1,
                    active = true,
                    time_to_active = "60",
                    ends_at = int.MaxValue,
                }
            )
        );
        server.Host.Seconds(5);
        UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.ChangeCountry(true));
        server.Host.Seconds(2);
        Assert.InRange(int.Parse(screen.statusTxt.Object.Get<Label>()!.Text[^2..]), 50, 54);
    }

    [Theory]
    [InlineData(5, null, true, "500")]
    [InlineData(5, 3600, true, "01:00:00")]
    [InlineData(0, null, false, "")]
    public void Members_take_the_prize_of_the_day_or_are_told_when_the_next_one_comes(
        int membership,
        int? claimedFor,
        bool isSeen,
        string told
    )
    {
        server.Host.Frames();
        SignedIn.User!.zorva_left = membership;
        UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.UpdateLeague(new() { prize = 500 }));
        UniduxWrapper.Dispatch(
            GlobalReducer.ActionCreator.UpdateLeagueProfile(
                new ZozuraUser
                {
                    id = (int)SignedIn.User.id,
                    wins = 3,
                    claimed_until = claimedFor is { } left ? (int)TimeAgo.ConvertToUnixTimestamp(Time.UtcNow.AddSeconds(left)) : null,
                }
            )
        );
        var prize = Place(LeagueProfileRenderer.Build()).FindDeepChild("Prize")!;
        server.Host.Frames(3);
        Assert.Equal(isSeen, prize.IsActive);
        Assert.Contains(told, prize.GetInChildren<Label>(includeInactive: true)!.Text, StringComparison.Ordinal);
    }

    static SceneObject Place(SceneObject item)
    {
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { item } });
        return item;
    }
}
