namespace Quorzel;

/// <summary>Brings up the buttons of the game where the table has no row for them.</summary>
public sealed class ThreeDotsGameButton : TableButton
{
    public override string Icon => "more";

    public override bool IsOffered => bar.Children.Any(child => child.Get<TableButton>() is { IsOffered: true });

    /// <summary>Holds them.</summary>
    public required SceneObject bar { get; init; }

    public override void ButtonClicked() => bar.SetActive(!bar.ActiveSelf);
}
