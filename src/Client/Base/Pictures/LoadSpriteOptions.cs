namespace Quorzel;

public sealed class LoadSpriteOptions
{
    /// <summary>Each use prolongs the picture's time on the device.</summary>
    public bool ReCache { get; set; } = true;

    public int DaysToCache { get; set; } = 3;

    /// <summary>Else the pivot is the lower left corner.</summary>
    public bool CenterPivot { get; set; }

    /// <summary>Of the picture's own size; 1 leaves an image the size that it has.</summary>
    public float ScaleMultiplier { get; set; } = 1;

    public string? Identifier { get; set; }

    /// <summary>Gets the identifier back with the sprite.</summary>
    public Action<Sprite, string?>? CallbackWithIdentifier { get; set; }
}
