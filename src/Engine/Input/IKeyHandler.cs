namespace Quorzel.Engine;

/// <summary>Takes what is typed while its object is selected.</summary>
public interface IKeyHandler
{
    /// <summary>A key went down, or repeats because it is held.</summary>
    void OnKey(Key key, KeyModifiers modifiers);

    void OnText(string text) { }

    /// <summary>An unfinished word of an input method; empty when it is done or given up.</summary>
    void OnComposition(string text, int cursor) { }
}
