using Quorzel.Interface;

[assembly: Template<Quorzel.ScoresPopUpNew>("Prefabs/Popups/Games/ScoresPopup")]

namespace Quorzel;

public sealed partial class ScoresPopUpNew : ITemplate
{
    const float RoundHeight = 100;

    /// <summary>A wide table has little room above it, and less where the aim is told there.</summary>
    static float LargestList =>
        !TableLayout.Current.IsWide ? 800
        : GameStore.gameModule is { IsWonByFewest: true } ? 270
        : 360;

    static float SmallestList => MathF.Min(340, LargestList);

    /// <summary>The column of the rounds' numbers, or of the contracts, which have a picture and a name.</summary>
    internal static float LabelWidth => GameStore.gameModule?.ContractOfRound(0) is null ? 150 : 250;

    public static SceneObject Build()
    {
        ScoreColumn[] columns = [.. Enumerable.Range(0, MostColumns).Select(column => ScoreColumn.Build($"Column{column}"))];
        var rounds = new ItemList<ScoreLine, ScoreRow>();
        var list = new ListView("Rounds", rounds) { Empty = ScorePanel.NoRounds() };
        return ScorePanel.Build(
            "ScoresPopup",
            new ScoresPopUpNew
            {
                Columns = columns,
                Rounds = rounds,
                List = list.Component,
            },
            columns,
            LabelWidth,
            list
        );
    }

    /// <summary>As high as its rounds, until they scroll.</summary>
    void FitList(int rounds) =>
        List.Object.Get<LayoutElement>()!.PreferredHeight = Math.Clamp(rounds * RoundHeight, SmallestList, LargestList);
}
