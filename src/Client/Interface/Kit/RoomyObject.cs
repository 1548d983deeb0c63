namespace Quorzel.Interface;

/// <summary>A piece that tells the row or column around it what room it wants.</summary>
[Copied]
abstract class RoomyObject(string name) : KitObject(name)
{
    LayoutElement? room;

    public float Width
    {
        set => Room.Width = value;
    }

    public float Height
    {
        set => Room.Height = value;
    }

    /// <summary>Takes what the others beside it leave.</summary>
    public bool Grows
    {
        set => Room.FlexibleWidth = value ? 1 : -1;
    }

    /// <summary>Takes what the others beside it leave, and is cut before any of them loses room.</summary>
    public bool GivesWay
    {
        set
        {
            Grows = value;
            (Room.PreferredWidth, Room.LayoutPriority) = value ? (0, 2) : (-1, 0);
        }
    }

    LayoutElement Room
    {
        get
        {
            if (room == null)
                Components.Add(room = new());
            return room;
        }
    }
}
