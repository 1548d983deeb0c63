namespace Quorzel.Models;

public partial class Item
{
    /// <summary>Ready for a label.</summary>
    public string GetName()
    {
        if (GetNameFromCrowdin(applies_on))
            return I18n.T(name ?? "");
        return data?.trans == null ? name ?? "" : RunTimeTextFixer.Fix(data.GetTranslation());
    }

    /// <summary>As typed, to be fixed for display.</summary>
    public string? GetTranslatedName() => data?.trans == null ? name : data.GetTranslation();

    /// <summary>With tags, for a rich label. All emotes go by one name.</summary>
    public string GetNameWithAmount(int amount) =>
        applies_on == "emote" ? I18n.T("store.tabs.my_emote") : (amount > 1 ? $"<b>x{amount}</b> " : "") + GetName();
}
