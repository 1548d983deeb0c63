using Quorzel.Interface;

namespace Quorzel;

/// <summary>How two players stand, and line by line what for.</summary>
abstract class ScoreSheet : StateWidget
{
    const int Players = 2;
    const float LineDistance = 88,
        SmallestList = 360;

    static float LargestList => TableLayout.Between(840, 1012);

    readonly ScoreColumn[] columns = [.. Enumerable.Range(0, Players).Select(seat => ScoreColumn.Build($"Column{seat}"))];
    readonly ItemList<SheetLine, SheetRow> lines = new();
    ListState list = null!;

    protected override string[] events { get; } = ScorePanel.Events;

    public override void Change()
    {
        for (var seat = 0; seat < Players; seat++)
        {
            columns[seat].ShowPlayers([seat]);
            var (score, standing) = ScoreOf(seat);
            columns[seat].ShowScore(score, standing);
        }
        SheetLine[] sheet = [.. Read()];
        lines.Data.Update(sheet, static line => line.Key);
        list.IsLoading = false;
        list.Object.Get<LayoutElement>()!.PreferredHeight = Math.Clamp(sheet.Length * LineDistance, SmallestList, LargestList);
    }

    protected abstract IEnumerable<SheetLine> Read();

    /// <summary>A seat's score in the whole game. The standing is above 0 for who leads, below for who trails.</summary>
    protected abstract (string Score, int Standing) ScoreOf(int seat);

    protected static SceneObject Build(string name, ScoreSheet sheet)
    {
        var rounds = new ListView("Lines", sheet.lines) { Empty = ScorePanel.NoRounds() };
        sheet.list = rounds.Component;
        return ScorePanel.Build(name, sheet, sheet.columns, SheetRow.LabelWidth, rounds);
    }
}
