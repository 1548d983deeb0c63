namespace Quorzel.Interface;

/// <summary>Parts beside each other, from where one begins to read: `new Row("Price", spacing: 16) { Height = 72, Children = { caption, value } }`.</summary>
class Row(string name, float spacing = 0, Alignment alignment = Alignment.MiddleLeft)
    : PartsInLine<HorizontalGroup>(name, spacing, alignment);

/// <summary>Parts below each other, at the side where one begins to read.</summary>
sealed class Column(string name, float spacing = 0, Alignment alignment = Alignment.UpperLeft)
    : PartsInLine<VerticalGroup>(name, spacing, alignment);

abstract class PartsInLine<TGroup> : RoomyObject
    where TGroup : LinearGroup, new()
{
    protected PartsInLine(string name, float spacing, Alignment alignment)
        : base(name)
    {
        Group = new() { Spacing = spacing, Alignment = alignment };
        Components.Add(Group);
        Components.Add(new ReadingOrder());
    }

    public TGroup Group { get; }

    public Padding Padding
    {
        set => Group.Padding = value;
    }

    /// <summary>Shares spare width among all parts; in a column each is as wide as the column.</summary>
    public bool ExpandsWidth
    {
        set => Group.ExpandsWidth = value;
    }
}
