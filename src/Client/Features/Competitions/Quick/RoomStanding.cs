using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>What the card of a room tells on a list only: how many have come, when it begins, and how far one's own is.</summary>
sealed class RoomStanding : Component
{
    const float Inset = 20,
        Height = 64;

    public required Competition competition { get; init; }
    public required SceneObject timer { get; init; }
    public required Label timeLeft { get; init; }

    public static SceneObject Build(Competition competition, bool isMine)
    {
        var left = Words("");
        var row = new SceneObject("Standing")
        {
            Transform =
            {
                AnchorMin = new(1),
                AnchorMax = new(1),
                Pivot = new(1),
                AnchoredPosition = new(-Inset, -Inset - RoomsList.PlateHeight / 2),
            },
            Components =
            {
                new VerticalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleRight },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children =
            {
                Plate(
                    "Seats",
                    "seat",
                    Words(string.Create(CultureInfo.InvariantCulture, $"{competition.filled_seats}/{competition.num_seats}"))
                ),
            },
        };
        var timer = Plate("Timer", "timer", left);
        row.Children.Add(timer);
        if (isMine)
            row.Children.Add(Plate("Status", null, Words(CompetitionBox.StatusOf(competition))));
        row.Components.Add(
            new RoomStanding
            {
                competition = competition,
                timer = timer,
                timeLeft = left,
            }
        );
        return row;
    }

    protected override void WhenEnabled()
    {
        ShowTime();
        CallLater(ShowTime, 1, every: 1);
    }

    protected override void WhenDisabled() => CancelCalls(ShowTime);

    void ShowTime()
    {
        var left = CompetitionBox.TimeUntil(competition);
        timer.SetActive(left is not null);
        timeLeft.Text = left ?? "";
    }

    static Label Words(string text)
    {
        var label = Theme.Body2_Bold.Label(Theme.Ivory);
        (label.Wraps, label.Text) = (false, text);
        return label;
    }

    static SceneObject Plate(string name, string? icon, Label words)
    {
        var face = new RoundedImage { Radius = Corners.Pill, TakesRays = false };
        RoomsRenderer.pill.Cover(face);
        var plate = new Row(name, 8, Alignment.MiddleCenter)
        {
            Padding = new(20, 0),
            Height = Height,
            Components = { face },
        };
        if (icon is not null)
            plate.Children.Add(new Icon(icon, Theme.BrassLight, Theme.IconSize.Small));
        plate.Children.Add(new Words("Text", words));
        return plate;
    }
}
