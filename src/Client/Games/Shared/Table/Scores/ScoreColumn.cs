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
        NameHeight = 46,
        SmallestName = 22;

    public required RoundedImage Ground { get; init; }
    public required PlayerPicture[] Pictures { get; init; }
    public required PlayerName[] Names { get; init; }
    public required Label Score { get; init; }
    public required RoundedImage Standing { get; init; }

    public static ScoreColumn Build(string name)
    {
        PlayerPicture[] pictures = [.. Enumerable.Range(0, MostPlayers).Select(_ => new PlayerPicture(PictureSize))];
        PlayerName[] names =
        [
            .. Enumerable
                .Range(0, MostPlayers)
                .Select(_ => new PlayerName(Theme.Body2) { Height = NameHeight, Component = { smallestSize = SmallestName } }),
        ];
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
            Padding = new(6, 16),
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
        foreach (var login in names)
            head.Children.Add(login);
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
            var login = Names[i].Component;
            login.SetUser(player?["login"].ToText() is { Length: > 0 } name ? name : "Empty Seat");
            login.login!.Color = isMine ? Theme.BrassLight : Theme.Mist;
        }
    }

    /// <param name="standing">Above 0 for who leads, below for who trails.</param>
    public void ShowScore(string score, int standing)
    {
        Score.Text = score;
        Standing.Color = TeamScores.ColorOf(standing);
    }
}
