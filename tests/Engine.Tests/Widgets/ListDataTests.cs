/*
 * Checks which change calls a list receives when its data goes from one state to another. Items
 * such as "a1" have their first character as key and the rest as content, and Recorder writes the
 * calls down instead of showing rows: + for insert, - for remove, ~ for change and = for a reset.
 */
namespace Quorzel.Engine.Tests;

public class ListDataTests
{
    readonly Recorder list = new();

    [Theory]
    [InlineData("a1 b1 c1", "a1 b1 c1", "")]
    [InlineData("a1 b1 c1", "x1 y1 a1 b2 c1", "+0x2 ~3")]
    [InlineData("a1 b1 c1 d1 e1", "a1 e1", "-1x3")]
    [InlineData("a1 b1 c1 d1", "d1 a1 b1 c1", "-3x1 +0x1")]
    [InlineData("a1 b1 c1 d1", "b1 x1 a1", "-2x2 -1x1 +0x2")]
    [InlineData("", "a1", "=1")]
    [InlineData("a1 b1", "", "-0x2")]
    public void A_new_state_touches_only_what_differs(string before, string after, string changes)
    {
        var data = new ListData<string>(list);
        data.Reset(Split(before));
        // Drops what Reset itself has noted, so only the update is compared.
        list.Changes.Clear();
        data.Update(Split(after), item => item[0]);
        Assert.Equal(Split(after), data);
        Assert.Equal(changes, string.Join(" ", list.Changes));
    }

    /// <summary>
    /// Without the option, an empty string would give one empty item instead of none.
    /// </summary>
    static string[] Split(string items) => items.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    class Recorder : RecyclingList
    {
        public readonly List<string> Changes = [];

        public override ListParameters Settings { get; } = new();

        public override void Init() { }

        public override void ChangeItems(int index, int count = 1) => Changes.Add($"~{index}");

        protected override void ChangeItemsCount(ListChange change, int index, int count)
        {
            Changes.Add(
                change switch
                {
                    ListChange.Insert => $"+{index}x{count}",
                    ListChange.Remove => $"-{index}x{count}",
                    _ => $"={count}",
                }
            );
            // The count has to follow the changes, as no real list keeps it here.
            ItemsCount = change switch
            {
                ListChange.Insert => ItemsCount + count,
                ListChange.Remove => ItemsCount - count,
                _ => count,
            };
        }

        public override void ScrollTo(int index, float place = 0) { }

        public override Tween SmoothScrollTo(int index, double seconds = 0.5, float place = 0) => throw new NotSupportedException();
    }
}
