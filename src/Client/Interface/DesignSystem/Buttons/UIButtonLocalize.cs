using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel.Shared.UI.Generic;

/// <summary>Gives the button on its object the text of a term.</summary>
public sealed class UIButtonLocalize : Component
{
    public string term = "";

    protected override void WhenCreated() => Object.Get<UIButton>()?.SetText(I18n.T(term));
}
