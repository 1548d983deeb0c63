namespace Quorzel;

/// <summary>
/// A template that the code below asks for and does without, since nobody has built it yet. Whoever builds it takes
/// this off, and looks at what waited for it.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
sealed class StillToComeAttribute(params string[] paths) : Attribute
{
    public string[] Paths => paths;
}
