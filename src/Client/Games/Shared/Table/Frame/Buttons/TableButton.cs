using System.Reflection;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Where a button stands in the frame of a table.</summary>
public enum ButtonGroup
{
    /// <summary>Behind the menu's button: ways out, and what concerns the application.</summary>
    Menu,

    /// <summary>What there is to know of this table.</summary>
    Info,

    Talk,

    /// <summary>Above the far end of the player's own cards, where the <see cref="TableLayout"/> has room.</summary>
    AboveHand,

    /// <summary>What players want at hand while they play, with a word below the icon. There is room for four.</summary>
    Game,

    /// <summary>The rest of what there is to do at a table, behind the last button of the game.</summary>
    MoreActions,
}

/// <summary>A button that a feature has at every table. Its class stands in the feature's own folder, with a <see cref="TableButtonAttribute{T}"/> above it.</summary>
public abstract class TableButton : Component
{
    /// <summary>The name of a picture in "Icons/".</summary>
    public abstract string Icon { get; }

    /// <summary>The word below it.</summary>
    public virtual string Term => "";

    /// <summary>There is something behind it, at this table and now. Otherwise the others share its place.</summary>
    public virtual bool IsOffered => true;

    /// <summary>It stands elsewhere, too, and is left out of a row that is full.</summary>
    public virtual bool GivesWay => false;

    /// <summary>It stands as an icon beside a table that lies wide in a broad window, where the others are behind three dots.</summary>
    public virtual bool IsOftenUsed => false;

    /// <summary>What <see cref="TooltipOnboarding"/> calls it, if newcomers are to be shown where it is.</summary>
    public virtual string? ExplainedAs => null;

    public Button button { get; internal set; } = null!;

    public abstract void ButtonClicked();

    /// <summary>It has come into view, or the table has changed: whoever shows more than an icon draws it again.</summary>
    public virtual void Change() { }

    internal void StandOn(SceneObject parent, PressableObject face)
    {
        button = face.Button;
        face.Components.Add(this);
        parent.Children.Add(face);
    }

    /// <summary>Pale while it is not allowed, but not disabled: a press tells why.</summary>
    protected void ShowWhetherAllowed(bool isAllowed)
    {
        var picture = Object.Find("Icon")!.Get<Image>()!;
        picture.Color = picture.Color.WithAlpha((byte)(byte.MaxValue * (isAllowed ? 1 : Theme.States.DisabledAlpha)));
    }

    protected override void WhenStarted() => button.Clicked.AddListener(ButtonClicked);
}

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public abstract class TableButtonAttribute(ButtonGroup group, int order) : Attribute
{
    internal abstract TableButton Create();

    /// <summary>Those of the groups, one after the other.</summary>
    internal static IEnumerable<TableButton> CreateAll(params ButtonGroup[] wanted) =>
        typeof(TableButtonAttribute)
            .Assembly.GetCustomAttributes<TableButtonAttribute>()
            .Where(entry => wanted.Contains(entry.Group))
            .OrderBy(entry => (entry.Group, entry.Order))
            .Select(entry => entry.Create());

    ButtonGroup Group => group;

    int Order => order;
}

/// <summary>Enters a button: `[assembly: TableButton&lt;QuickChatButton&gt;(ButtonGroup.Game, order: 10)]`.</summary>
/// <param name="order">Buttons with lower numbers come first in reading order.</param>
public sealed class TableButtonAttribute<T>(ButtonGroup group, int order) : TableButtonAttribute(group, order)
    where T : TableButton, new()
{
    internal override TableButton Create() => new T();
}
