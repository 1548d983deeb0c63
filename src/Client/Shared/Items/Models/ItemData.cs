namespace Quorzel.Models;

public class ItemData
{
    public ItemTranslation? trans;
    public ItemLabel? label;
    public string? color;
    public string? tags;
    public string[]? gradient;

    /// <summary>The name in the language of the interface: Arabic, or English for all others.</summary>
    public string? GetTranslation() => I18n.Locale() == "ar" ? trans?.ar : trans?.en;

    public ItemData Clone() =>
        new()
        {
            trans = trans,
            label = label?.Clone(),
            color = color,
            tags = tags,
        };
}

public class ItemTranslation
{
    public string? en;
    public string? ar;

    public ItemTranslation Clone() => (ItemTranslation)MemberwiseClone();
}

/// <summary>A label drawn on the item.</summary>
public class ItemLabel
{
    public string? en;
    public string? ar;
    public string? color;

    public ItemLabel Clone() => (ItemLabel)MemberwiseClone();
}
