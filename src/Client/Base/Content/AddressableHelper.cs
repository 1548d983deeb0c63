using System.Numerics;

namespace Quorzel;

/// <summary>
/// Cosmetics that change without a new version of the client: emotes, card backs, tables, covers. Each is loaded once
/// for all who show it; one that is missing shows its kind's placeholder.
/// </summary>
public static partial class AddressableHelper
{
    /// <summary>Every known address, with its load if there is one.</summary>
    static readonly PerRun<Dictionary<string, AddressableOperation<Template>>> operations = new(() => new(StringComparer.Ordinal));

    public static bool IsKeyExist(string address) => operations.Value.ContainsKey(address);

    /// <param name="appliesOn">The kind of item.</param>
    /// <param name="action">Called in any case, with none if it cannot be had.</param>
    public static async Task<Template?> Load(string address, string? appliesOn = null, Action<Template?>? action = null)
    {
        address = ValidateAddress(address, appliesOn);
        var load = StartLoad(address);
        if (!load.IsDone)
            await load.Done;
        var template = Outcome(address, load);
        action?.Invoke(template);
        return template;
    }

    /// <summary>Blocks until it is there.</summary>
    public static Template? LoadWaitForCompletion(string address, string? appliesOn = null)
    {
        address = ValidateAddress(address, appliesOn);
        var load = StartLoad(address);
        load.Finish();
        return Outcome(address, load);
    }

    /// <summary>Shows what <see cref="Load"/> gave. Without it, the placeholder of its kind.</summary>
    /// <param name="position">In the world; counts only together with a rotation.</param>
    /// <param name="autoRelease">The instance gives its reference back when it is destroyed.</param>
    public static SceneObject? Instantiate(
        string address,
        string? appliesOn,
        Template? template,
        SceneObject? parent,
        Vector3? position = null,
        Quaternion? rotation = null,
        bool autoRelease = true
    )
    {
        address = ValidateAddress(address, appliesOn);
        if (template == null || !operations.Value.TryGetValue(address, out var operation))
        {
            Log.Warning($"There is no {address} to show");
            return GetDefaultAddress(appliesOn) is { } placeholder ? InstantiateInstance(placeholder, parent) : null;
        }
        var instance = template.Create(parent);
        if (position is { } place && rotation is { } turn)
            instance.Transform.SetPositionAndRotation(place, turn);
        operation.AddRefCount();
        instance.Add(new AddressableReleasable()).Release(address, autoRelease);
        return instance;
    }

    /// <summary>An instance with a load of its own. Blocks until it is there.</summary>
    public static SceneObject? InstantiateInstance(string address, SceneObject? parent)
    {
        var load = Bundles.Load<Template>(address);
        if (load.Finish() is not { } template)
            return null;
        var instance = template.Create(parent);
        instance.Add(new AddressableReleasable()).ReleaseInstance(load);
        return instance;
    }

    /// <summary>Gives back one reference, or all of them.</summary>
    public static void Release(string address, bool forceRelease = false) =>
        operations.Value.GetValueOrDefault(address)?.Release(forceRelease);

    public static void ReleaseInstance(BundleLoad<Template> operation) => operation.Release();

    static BundleLoad<Template> StartLoad(string address)
    {
        if (operations.Value.GetValueOrDefault(address)?.Operation is { IsValid: true } known)
            return known;
        var load = Bundles.Load<Template>(address);
        operations.Value[address] = new(load);
        return load;
    }

    static Template? Outcome(string address, BundleLoad<Template> load)
    {
        var template = load.Result;
        // The next one to ask begins anew.
        if (template == null && load.IsValid)
            Release(address, forceRelease: true);
        return template;
    }

    static string ValidateAddress(string address, string? appliesOn)
    {
        if (GetDefaultAddress(appliesOn) is not { } placeholder || IsKeyExist(address))
            return address;
        Analytics.Log($"Address {address} does not exist, using default address {placeholder}");
        return placeholder;
    }

    static string? GetDefaultAddress(string? appliesOn) =>
        appliesOn switch
        {
            "emote" => "emote_404",
            "card_back" => "back_card_404",
            "game_table" => "animated_table_404",
            "profile_cover" => "animated_profile_cover_404",
            _ => null,
        };
}
