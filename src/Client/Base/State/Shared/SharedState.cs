[assembly: BeforeFirstScene<Quorzel.SharedState>]

namespace Quorzel;

/// <summary>What the navigation and the store itself need to know.</summary>
public sealed class SharedState : Slice<SharedState>
{
    /// <summary>A change of screen is under way: no subscriber by name is called back.</summary>
    public bool IsSceneManagerLoading;

    /// <summary>The table is being swapped between its upright and its wide form.</summary>
    public bool ChangingOrientation;

    internal override bool BelongsToAccount => false;
}
