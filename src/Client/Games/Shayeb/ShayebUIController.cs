namespace Quorzel;

/// <summary>What to do is said by the popups of both parts.</summary>
sealed class ShayebUIController : MeldUIController
{
    public override IEnumerable<SceneObject> BuildHints() => [];
}
