using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Players of an arena below a heading.</summary>
sealed class ArenaPlayersGroup : Component
{
    const int Columns = 4;
    const double Rising = 0.25,
        BetweenGroups = 0.1;

    readonly Dictionary<long, ArenaPlayerUI> arenaPlayers = [];
    readonly List<SceneObject> emptySeats = [];

    public required SceneObject Cells { get; init; }
    public required Label groupTitle { get; init; }
    public required VerticalGroup Place { get; init; }
    public required TransparencyGroup Fade { get; init; }

    public static SceneObject Build()
    {
        var (title, cells) = (
            Theme.Title1.Label(Theme.BrassLight),
            new SceneObject("Cells") { Components = { ReadingGrid.Of(Columns, ArenaPlayerUI.Size, Theme.Space.BetweenTargets) } }
        );
        title.Wraps = false;
        var group = new ArenaPlayersGroup
        {
            Cells = cells,
            groupTitle = title,
            Place = new() { ExpandsWidth = true },
            Fade = new(),
        };
        return new("Players")
        {
            Components = { group, group.Place, group.Fade },
            Children =
            {
                new Column("Main", 12) { ExpandsWidth = true, Children = { new Words("Title", title, atStart: true), cells } },
            },
        };
    }

    public void SetTitle(string text) => groupTitle.Text = text;

    public void AddPlayer(User user) => Add(user).RenderPlayer(user);

    public void RemovePlayer(long id)
    {
        if (arenaPlayers.Remove(id, out var player))
            player.Object.DestroyNow();
    }

    /// <summary>Those who are here stay where they are, and the free seats follow them.</summary>
    public void RenderJoinedPlayers(List<ArenaUser> players, bool fadeInContent, int seats)
    {
        foreach (var gone in arenaPlayers.Keys.Except(players.Select(player => player.id)).ToList())
            RemovePlayer(gone);
        foreach (var player in players.Where(player => !arenaPlayers.ContainsKey(player.id)))
            AddPlayer(player);
        for (seats = Math.Max(0, seats); emptySeats.Count < seats; )
        {
            emptySeats.Add(ArenaPlayerUI.BuildEmptySeat());
            Cells.Children.Add(emptySeats[^1]);
        }
        for (; emptySeats.Count > seats; emptySeats.RemoveAt(emptySeats.Count - 1))
            emptySeats[^1].DestroyNow();
        foreach (var seat in emptySeats)
            seat.SetAsLastSibling();
        if (fadeInContent)
            FadeInContent(0);
    }

    public void RenderActiveGamePlayers(string title, IEnumerable<ArenaUser> players, int groupIndex, bool fadeInContent)
    {
        SetTitle(title);
        foreach (var player in players)
            Add(player).UpdateActiveGamePlayerStatus(player);
        if (fadeInContent)
            FadeInContent(groupIndex);
    }

    /// <param name="groupIndex">The first group has the winner in it, the second those behind; all others only took part.</param>
    public void RenderWinners(string title, int startingRank, IEnumerable<ArenaUser> winners, ArenaGame arenaGame, int groupIndex)
    {
        SetTitle(title);
        foreach (var (i, winner) in winners.Index())
        {
            var (cell, score) = (Add(winner), arenaGame.previous_round_scores.GetValueOrDefault(winner.id, winner.last_score));
            cell.RenderPlayer(winner);
            if (groupIndex == 0)
                cell.ConfigureAsTopWinner(startingRank + i, score);
            else if (groupIndex == 1)
                cell.ConfigureAsNormalWinners(startingRank + i, score);
            else
                cell.ConfigureAsParticipationalWinners(score);
        }
    }

    public void FadeInContent(int index) => ArenaPage.Rise(Place, Fade, Rising, index * BetweenGroups);

    ArenaPlayerUI Add(User user)
    {
        var cell = ArenaPlayerUI.Build();
        Cells.Children.Add(cell);
        return arenaPlayers[user.id] = cell.Get<ArenaPlayerUI>()!;
    }
}
