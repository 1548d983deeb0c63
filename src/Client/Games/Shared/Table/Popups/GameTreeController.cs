using Quorzel.Models;

namespace Quorzel;

/// <summary>Shows who will play at the table, each in his place.</summary>
public sealed class GameTreeController : Component
{
    public required IReadOnlyList<GameTreeProfile> gameTreeProfles { get; init; }

    public static SceneObject Build()
    {
        var profiles = TableLayout.Current.Seats.Select(GameTreeProfile.Build).ToArray();
        var tree = new SceneObject("GameTree")
        {
            Components =
            {
                new GameTreeController { gameTreeProfles = Array.ConvertAll(profiles, profile => profile.Get<GameTreeProfile>()!) },
            },
        };
        foreach (var profile in profiles)
            tree.Children.Add(profile);
        return tree;
    }

    public void Render()
    {
        for (var i = 0; i < gameTreeProfles.Count; i++)
        {
            var seat = GameStore.MapIndexToRealIndex(i);
            gameTreeProfles[i].Object.SetActive(seat >= 0);
            if (seat >= 0)
                gameTreeProfles[i].Render(GameStore.GetPlayer(seat) is { HasValues: true } player ? Json.Read<MinUser>(player) : null);
        }
    }
}
