namespace Quorzel.Engine;

/// <summary>The last four tell the states of what an input method composes.</summary>
public enum UnderlineStyle
{
    None,

    /// <summary>Makes room for letters that reach below the line.</summary>
    Gapped,
    Solid,
    Typed,
    Converted,
    TargetConverted,
    TargetTyped,
}
