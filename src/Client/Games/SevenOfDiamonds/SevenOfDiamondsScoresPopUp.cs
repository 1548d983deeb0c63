using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.SevenOfDiamondsScoresPopUp>("Prefabs/Popups/Games/SevenOfDiamondsPartner/SevenOfDiamondsScoresPopup")]

namespace Quorzel;

/// <summary>How both sides stand, and what each hand has brought, with what it was raised to.</summary>
sealed class SevenOfDiamondsScoresPopUp : StateWidget, ITemplate
{
    const int Sides = 2;
    const float SmallestList = 300,
        LargestList = 800;

    protected override string[] events { get; } = ScorePanel.Events;

    public required ScoreColumn[] sides { get; init; }
    public required ItemList<SevenOfDiamondsHand, SevenOfDiamondsHandRow> Hands { get; init; }
    public required ListState List { get; init; }

    public static SceneObject Build()
    {
        ScoreColumn[] columns = [.. Enumerable.Range(0, Sides).Select(side => ScoreColumn.Build($"Column{side}"))];
        var hands = new ItemList<SevenOfDiamondsHand, SevenOfDiamondsHandRow>();
        var list = new ListView("Rounds", hands) { Empty = ScorePanel.NoRounds() };
        return ScorePanel.Build(
            "SevenOfDiamondsScoresPopup",
            new SevenOfDiamondsScoresPopUp
            {
                sides = columns,
                Hands = hands,
                List = list.Component,
            },
            columns,
            SevenOfDiamondsHandRow.LabelWidth,
            list
        );
    }

    public override void Change()
    {
        var scores = TeamScores.Of(isPartnered: true);
        for (var side = 0; side < Sides; side++)
        {
            sides[side].ShowPlayers([side, side + Sides]);
            sides[side].ShowScore(TeamScores.TextOf(side, scores), TeamScores.StandingOf(side, scores));
        }
        var rows = GameStore.gameModule?.GetRoundScores() ?? [];
        Hands.Data.Update([.. rows.Select((cells, hand) => new SevenOfDiamondsHand(hand + 1, [.. cells.Skip(1)]))], static line =>
            line.Number
        );
        List.IsLoading = false;
        List.Object.Get<LayoutElement>()!.PreferredHeight = Math.Clamp(
            rows.Count * SevenOfDiamondsHandRow.Height,
            SmallestList,
            LargestList
        );
    }
}

/// <param name="Cells">One for each side.</param>
sealed record SevenOfDiamondsHand(int Number, List<JToken> Cells);

sealed class SevenOfDiamondsHandRow : Component, IRow<SevenOfDiamondsHand>
{
    public const float Height = 92,
        LabelWidth = 110;

    public required Label Number { get; init; }
    public required SceneObject[] Sides { get; init; }

    public static SceneObject Build()
    {
        var number = Theme.Body2.Label(Theme.Mist);
        SceneObject[] sides = [.. Enumerable.Range(0, 2).Select(Side)];
        return new Row("Round", alignment: Alignment.MiddleCenter)
        {
            Transform = { Size = new(0, Height) },
            Group = { ExpandsHeight = true },
            Height = Height,
            Components =
            {
                new SevenOfDiamondsHandRow { Number = number, Sides = sides },
            },
            Children =
            {
                new Words("RoundNumber", number)
                {
                    Components =
                    {
                        new LayoutElement
                        {
                            Width = LabelWidth,
                            FlexibleWidth = 0,
                            LayoutPriority = 2,
                        },
                    },
                },
                sides[0],
                sides[1],
            },
        };
    }

    public void Show(SevenOfDiamondsHand hand)
    {
        Number.Text = string.Create(CultureInfo.InvariantCulture, $"{hand.Number}.");
        var winner = (int)hand.Cells[0]["score"]! >= (int)hand.Cells[1]["score"]! ? 0 : 1;
        for (var side = 0; side < Sides.Length; side++)
        {
            var (cell, hasWon) = (hand.Cells[side], side == winner);
            var score = Sides[side].Find("ScoreText")!.Get<Label>()!;
            (score.Text, score.Color) = (cell["score"].ToText(), hasWon ? DesignConsts.LTOOSH_WIN : DesignConsts.LIGHT_GRAY);
            ChipMark.Show(
                Sides[side].Find("Multiplier")!,
                hasWon && (int)cell["multiplaier"]! is var times and > 1 ? string.Create(CultureInfo.InvariantCulture, $"x{times}") : ""
            );
            ChipMark.Show(Sides[side].Find("is7")!, hasWon && (bool)cell["sevenFinish"]! ? "7" : "");
        }
    }

    static SceneObject Side(int side) =>
        new Row($"Team{side}Score", 12, Alignment.MiddleCenter)
        {
            Components =
            {
                new LayoutElement
                {
                    PreferredWidth = 0,
                    FlexibleWidth = 1,
                    LayoutPriority = 2,
                },
            },
            Children = { new Words("ScoreText", Theme.Title3, Theme.Ivory), new ChipMark("Multiplier"), new ChipMark("is7") },
        };
}
