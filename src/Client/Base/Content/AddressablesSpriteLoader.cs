namespace Quorzel;

/// <summary>Sprites of the content by address. Each one handed out is to be given back.</summary>
public static class AddressablesSpriteLoader
{
    public const string SPRITE_PATH = "Assets/_LocalContentBundles/Sprites/";

    static readonly PerRun<Dictionary<string, AddressableOperation<Sprite>>> sprites = new(() => new(StringComparer.Ordinal));

    /// <summary>None if it cannot be had.</summary>
    /// <param name="address">Counted from <see cref="SPRITE_PATH"/> for what ships with the client.</param>
    /// <param name="remote">It is a full address.</param>
    /// <param name="waitForCompletion">Blocks until it is there.</param>
    public static async Task<Sprite?> LoadSprite(string address, bool remote = false, bool waitForCompletion = false)
    {
        if (waitForCompletion)
            return LoadSpriteSync(address, remote);
        var operation = Start(address, remote);
        var load = operation.Operation!;
        if (!load.IsDone)
            await load.Done;
        return Take(operation, load);
    }

    public static Sprite? LoadSpriteSync(string address, bool remote = false)
    {
        var operation = Start(address, remote);
        var load = operation.Operation!;
        load.Finish();
        return Take(operation, load);
    }

    /// <param name="address">The full one.</param>
    /// <param name="forceRelease">Whoever else holds it.</param>
    public static void ReleaseSprite(string address, bool forceRelease = false) =>
        sprites.Value.GetValueOrDefault(address)?.Release(forceRelease);

    static AddressableOperation<Sprite> Start(string address, bool remote)
    {
        address = remote ? address : SPRITE_PATH + address;
        if (sprites.Value.TryGetValue(address, out var known) && known.Operation is { IsValid: true })
            return known;
        return sprites.Value[address] = new(Bundles.Load<Sprite>(address));
    }

    static Sprite? Take(AddressableOperation<Sprite> operation, BundleLoad<Sprite> load)
    {
        var sprite = load.Result;
        if (sprite != null)
            operation.AddRefCount();
        else if (load.IsValid)
            operation.Release(forceRelease: true);
        return sprite;
    }
}
