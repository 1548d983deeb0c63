using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>One of the pages of the arenas' screen. Above it lies the card that all of them share.</summary>
abstract class ArenaPage : Component
{
    /// <summary>The load that counts: the last one, until the page is left.</summary>
    object? wanted;

    public TransparencyGroup Fade { get; } = new();

    /// <summary>Leaves room for the card.</summary>
    protected VerticalGroup Column { get; } =
        new()
        {
            Spacing = Theme.Space.BetweenBlocks,
            ExpandsWidth = true,
            Padding = BelowCard(ArenaListItem.CompactHeight),
        };

    protected bool IsLoading => wanted is not null;

    public virtual void OnPageExited() => wanted = null;

    /// <param name="arena">Of an arena that is played, or of one that is offered.</param>
    /// <param name="arrived">Told of it even if the page has been left meanwhile.</param>
    protected async Task Load(long arena, Action<ArenaGame> show, Action<ArenaGame>? arrived = null)
    {
        var mine = wanted = new();
        var game = await Zirovav.Actions.RetrieveArenaDetails(arena);
        if (game is not null)
            arrived?.Invoke(game);
        if (this == null || wanted != mine)
            return;
        wanted = null;
        if (game is null)
            ZirovavArena.Instance?.TransitionToPage(ZirovavArena.Page.ArenaListPage);
        else
            show(game);
    }

    protected SceneObject Frame(string name, params ReadOnlySpan<SceneObject> blocks)
    {
        var page = new Filling(name, this, Fade, Column) { Object = { ActiveSelf = false } };
        foreach (var block in blocks)
            page.Children.Add(block);
        return page;
    }

    protected static Padding BelowCard(float height) => new(0, 0, height + Theme.Space.BetweenBlocks, 0);

    /// <summary>Has a part of the page rise to its place, which its group keeps free.</summary>
    internal static void Rise(VerticalGroup group, TransparencyGroup fade, double seconds, double after)
    {
        const float way = 200;
        Move(group, way);
        fade.Alpha = 0;
        Tweens.To(group, part => part.Padding.Top, Move, 0, seconds).After(after);
        fade.FadeTo(1, seconds).After(after);

        static void Move(VerticalGroup part, float down) => part.Padding = new(0, 0, down, -down);
    }
}
