using System.Globalization;
using Quorzel.Interface;
using Quorzel.Rules.Omani;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.Omani61ScoresPopUp>(Quorzel.Omani61.ScoresTemplate)]

namespace Quorzel;

/// <summary>How many hands each side still has to win: a lit card for each.</summary>
sealed class Omani61ScoresPopUp : Component, ITemplate
{
    const int Markers = Omani61Rules.Counters - Omani61Rules.LastCounters;
    const float Width = 88,
        Height = 120;

    static readonly SKColor unlit = new(80, 80, 80);

    /// <summary>Six for the even seats, then six for the odd ones.</summary>
    public required Image[] finalScores { get; init; }

    /// <summary>One below the other; the player's own side is always above.</summary>
    public required VerticalGroup scoresComponent { get; init; }

    public required LocalizedText[] sides { get; init; }
    public required DesignButton continueBtn { get; init; }

    public static SceneObject Build()
    {
        var (rows, button) = (new VerticalGroup { Spacing = Theme.Space.BetweenBlocks, ExpandsWidth = true }, ContinueButton());
        Image[] markers =
        [
            .. Enumerable
                .Range(0, 2 * Markers)
                .Select(static i => new Image { Sprite = Resources.Load<Sprite>(FaceOf(i)), TakesRays = false }),
        ];
        Words[] names = [new("Name", Theme.Title1, Theme.Ivory), new("Name", Theme.Title1, Theme.Ivory)];
        return new PopupPanel("Omani61ScorePopup", "scores")
        {
            Components =
            {
                new Omani61ScoresPopUp
                {
                    finalScores = markers,
                    scoresComponent = rows,
                    sides = [.. names.Select(name => name.Component)],
                    continueBtn = button,
                },
            },
            Children =
            {
                PopupPanel.Header("omani61.scores.title"),
                new SceneObject("Sides")
                {
                    Components = { rows },
                    Children = { Row(names[0], markers[..Markers]), Row(names[1], markers[Markers..]) },
                },
                PopupPanel.Line("Notes", "omani61.scores.notes", Theme.Body2, Theme.Mist),
                button,
            },
        };
    }

    public void RenderHeader()
    {
        var isOdd = GameStore.GetMyIndex() % 2 == 1;
        scoresComponent.IsReversed = isOdd;
        (sides[0].Term, sides[1].Term) = isOdd ? ("ingame.score.them", "ingame.score.us") : ("ingame.score.us", "ingame.score.them");
        for (var i = 0; i < finalScores.Length; i++)
            finalScores[i].Color = i % Markers < Omani61.CountersOf(i / Markers) - Omani61Rules.LastCounters ? SKColors.White : unlit;
    }

    /// <summary>Closes the popup that an object lies in, wherever it came from.</summary>
    public static void DismissPopup(SceneObject part)
    {
        if (PopupsScheduler.GetPopupAround(part) is { } shown)
            PopupsScheduler.Dismiss(shown.ID);
        else
            PopupsScheduler.Dequeue();
    }

    internal static DesignButton ContinueButton() => new("Continue") { Term = "omani61.continue" };

    protected override void WhenCreated() => continueBtn.Clicked.AddListener(() => DismissPopup(Object));

    protected override void WhenEnabled() => RenderHeader();

    static string FaceOf(int marker) =>
        CardDesign.Current.MiniFace(Omani61Rules.CountersOf(marker / Markers)[marker % Markers + Omani61Rules.LastCounters].Value);

    static SceneObject Row(Words name, Image[] markers)
    {
        var row = new Row("Markers", 16, Alignment.MiddleCenter);
        for (var i = 0; i < markers.Length; i++)
            row.Children.Add(
                new SceneObject(string.Create(CultureInfo.InvariantCulture, $"Marker{i}"))
                {
                    Components =
                    {
                        markers[i],
                        new LayoutElement { PreferredWidth = Width, PreferredHeight = Height },
                    },
                }
            );
        return PopupPanel.Field("Side", name, row);
    }
}
