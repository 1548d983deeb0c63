using Quorzel.Interface;

namespace Quorzel;

/// <summary>Names the dealer, on the label beside it.</summary>
sealed class DealerNameUI : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:dealer"];

    /// <summary>Some layouts make the label as narrow as its last text.</summary>
    public required float Width { get; init; }

    /// <summary>For the templates of games, which place it. Longer names are shortened.</summary>
    public static SceneObject Build(float width = 400)
    {
        var text = Theme.Body2.Label(Theme.Mist);
        text.Wraps = false;
        return new Words("Dealer", text) { Transform = { Size = new(width, 56) }, Components = { new DealerNameUI { Width = width } } };
    }

    public override void Change()
    {
        var name = GameStore.GetPlayer((int)GameStore.Read("dealer", 0))?["login"].ToText() ?? "";
        var label = Object.Get<Label>()!;
        if (name == "")
            label.Text = "";
        else
            RunTimeTextFixer.FixShortened(label, $"{I18n.T("games.dealer", applyRTL: false)}: {name}", Width);
    }
}
