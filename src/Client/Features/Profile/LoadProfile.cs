using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.StillToCome("PlayerProfile")]

namespace Quorzel;

/// <summary>The older profile: a popup.</summary>
public sealed partial class LoadProfile : PopupRenderer<ProfilePopupParameters>
{
    const string NotThere = "Showing the collectables of the older profile";

    public override void OnPopupLoaded(ProfilePopupParameters parameters) => parameters.Callback?.Invoke(this);

    public void HighlightCollectables() => NotYet.Say(NotThere);

    /// <param name="autoClick">Presses the button, too.</param>
    public void HighlightCollectablesBtn(bool autoClick) => NotYet.Say(NotThere);
}

public class ProfilePopupParameters
{
    public bool IsMyProfile { get; set; }
    public long Id { get; set; }
    /// <summary>Where it was opened from.</summary>
    public string? Source { get; set; }
    public Action<LoadProfile>? Callback { get; set; }
}
