using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The head of a column: who plays there, and the score above a line in the colour of how it stands.</summary>
sealed class ScoreColumn : Component
{
    const int MostPlayers = 3;
    const float LineWidth = 64,
        LineHeight = 6,
        PictureSize = 76,
        Overlap = 14,
        SmallestName = 26;

    public required RoundedImage Ground { get; init; }
    public required PlayerPicture[] Pictures { get; init; }
    public required Label[] Names { get; init; }
    public required Label Score { get; init; }
    public required RoundedImage Standing { get; init; }

    public static ScoreColumn Build(string name)
    {
        PlayerPicture[] pictures = [.. Enumerable.Range(0, MostPlayers).Select(_ => new PlayerPicture(PictureSize))];
        Label[] names = [.. Enumerable.Range(0, MostPlayers).Select(_ => Theme.Body2.Label(Theme.Mist))];
        var (score, standing) = (Theme.Headline1.Label(Theme.Ivory), new RoundedImage { Radius = Corners.Pill, TakesRays = false });
        score.Wraps = false;
        var ground = new RoundedImage
        {
            Color = Theme.Reef,
            Radius = Theme.Radius.Button,
            TakesRays = false,
        };
        var column = new ScoreColumn
        {
            Ground = ground,
            Pictures = pictures,
            Names = names,
            Score = score,
            Standing = standing,
        };
        var people = new Row("Players", -Overlap, Alignment.MiddleCenter);
        foreach (var picture in pictures)
            people.Children.Add(picture);
        var head = new Column(name, 4, Alignment.UpperCenter)
        {
            Padding = new(0, 16),
            Components =
            {
                ground,
                new LayoutElement
                {
                    PreferredWidth = 0,
                    FlexibleWidth = 1,
                    LayoutPriority = 2,
                },
                column,
            },
            Children = { people },
        };
        foreach (var label in names)
        {
            label.Wraps = false;
            head.Children.Add(new Words("Login", label));
        }
        head.Children.Add(new Words("FinalScore", score));
        head.Children.Add(
            new SceneObject("Standing")
            {
                Transform = { Size = new(LineWidth, LineHeight) },
                Components =
                {
                    standing,
                    new LayoutElement { PreferredWidth = LineWidth, PreferredHeight = LineHeight },
                },
            }
        );
        return column;
    }

    /// <summary>The player's own column stands out.</summary>
    public void ShowPlayers(IReadOnlyList<int> seats)
    {
        var isMine = GameStore.IAmPlaying() && seats.Contains(GameStore.GetMyIndex());
        Ground.Enabled = isMine;
        for (var i = 0; i < MostPlayers; i++)
        {
            var isTaken = i < seats.Count;
            Pictures[i].Object.SetActive(isTaken);
            Names[i].Object.SetActive(isTaken);
            if (!isTaken)
                continue;
            var player = GameStore.GetPlayer(seats[i]);
            Pictures[i].Component.SetUser(Json.Read<MinUser>(player) ?? new());
            Names[i].Color = isMine ? Theme.BrassLight : Theme.Mist;
            RunTimeTextFixer.FixShortened(
                Names[i],
                player?["login"].ToText() is { Length: > 0 } name ? name : "Empty Seat",
                NameRoom(seats.Count),
                Theme.Body2.Size,
                SmallestName
            );
        }
    }

    /// <param name="standing">Above 0 for who leads, below for who trails.</param>
    public void ShowScore(string score, int standing)
    {
        Score.Text = score;
        Standing.Color = TeamScores.ColorOf(standing);
    }

    /// <summary>Beside the labels, sides share the popup, and players alone the more room the fewer they are.</summary>
    static float NameRoom(int names) =>
        names > 1
            ? 300
            : (int)GameStore.Read("num_players", 0) switch
            {
                2 => 230,
                3 => 190,
                _ => 152,
            };
}
