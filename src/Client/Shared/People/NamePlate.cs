namespace Quorzel.Interface;

/// <summary>Keeps a player's name readable on any cover.</summary>
static class NamePlate
{
    public static SceneObject Around(PlayerName name)
    {
        name.Component.smallestSize = Theme.Caption2.Size;
        return new("NamePlate")
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night.WithAlpha(200),
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new HorizontalGroup { Padding = new(Theme.Space.Inside, 12), Alignment = Alignment.MiddleCenter },
            },
            Children = { name },
        };
    }
}
