namespace Quorzel.Engine;

/// <summary>A text that ships with the application, such as an animation or a list of texts.</summary>
public sealed class TextFile(string text) : EngineObject
{
    public string Text => text;

    internal static TextFile Read(Stream content)
    {
        using var reader = new StreamReader(content);
        return new(reader.ReadToEnd());
    }
}
