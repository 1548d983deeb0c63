namespace Quorzel.Engine;

/// <summary>Reads and writes the text of any kind of label.</summary>
public interface IText
{
    string Text { get; set; }
}
