namespace Quorzel.Engine;

/// <summary>What a recycling list needs to know. A list with more settings, or data of its own, derives from this.</summary>
[Copied]
public class ListParameters
{
    /// <summary>The pattern of a row, which is hidden. A row is as high as its pattern, or as it makes itself with a <see cref="ContentFitter"/>.</summary>
    public SceneObject? Template { get; set; }

    /// <summary>Room between lines, and between the cells of one.</summary>
    public float Spacing { get; set; }

    public Padding Padding { get; set; }

    /// <summary>More than one make a grid.</summary>
    public int Columns { get; set; } = 1;

    /// <summary>The lines of a grid begin at the right.</summary>
    public bool BeginsAtRight { get; set; }

    /// <summary>The list opens at its end, as a conversation does, and stays there while items are added.</summary>
    public bool OpensAtEnd { get; set; }

    /// <summary>Rows that take long to make come a few in each frame, from the top on, so that the picture doesn't stand still.</summary>
    public int NewRowsAFrame { get; set; } = int.MaxValue;
}
