namespace Quorzel.Interface;

/// <summary>Parts beside each other, from where one begins to read: `new Row("Price", spacing: 16) { Height = 72, Children = { caption, value } }`.</summary>
sealed class Row : RoomyObject
{
    public Row(string name, float spacing = 0, Alignment alignment = Alignment.MiddleLeft)
        : base(name)
    {
        Group = new() { Spacing = spacing, Alignment = alignment };
        Components.Add(Group);
        Components.Add(new ReadingOrder());
    }

    public HorizontalGroup Group { get; }

    public Padding Padding
    {
        set => Group.Padding = value;
    }
}

/// <summary>Parts below each other, at the side where one begins to read.</summary>
sealed class Column : RoomyObject
{
    public Column(string name, float spacing = 0, Alignment alignment = Alignment.UpperLeft)
        : base(name)
    {
        Group = new() { Spacing = spacing, Alignment = alignment };
        Components.Add(Group);
        Components.Add(new ReadingOrder());
    }

    public VerticalGroup Group { get; }

    public Padding Padding
    {
        set => Group.Padding = value;
    }
}
