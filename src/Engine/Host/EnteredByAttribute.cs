namespace Quorzel.Engine;

/// <summary>What derives from this does nothing until a line above its class enters it. The compiler finds who has forgotten that.</summary>
/// <param name="line">The attribute's name, as in `[assembly: AtLoad&lt;SettingsReducer&gt;]`.</param>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface, Inherited = false)]
public sealed class EnteredByAttribute(string line) : Attribute
{
    public string Line => line;
}
