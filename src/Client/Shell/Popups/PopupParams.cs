using System.Diagnostics.CodeAnalysis;

namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>What a popup's content is given, by name.</summary>
public sealed partial class PopupParams
{
    readonly Dictionary<string, object?> data = [];

    public PopupParams Set(string key, object? value)
    {
        data[key] = value;
        return this;
    }

    public bool TryGetValue(string key, out object? value) => data.TryGetValue(key, out value);

    /// <summary>A value of another type counts as missing; one stored as nothing counts where the type has room for it.</summary>
    public bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        value = default;
        if (!data.TryGetValue(key, out var stored))
            return false;
        if (stored is not T typed)
            return stored is null && default(T) is null;
        value = typed;
        return true;
    }
}
