using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.StillToCome("PlayerProfile")]

namespace Quorzel;

/// <summary>The older profile: a popup.</summary>
public sealed partial class LoadProfile : PopupRenderer<ProfilePopupParameters>
{
    public override void OnPopupLoaded(ProfilePopupParameters parameters) => parameters.Callback?.Invoke(this);
}

public class ProfilePopupParameters
{
    public bool IsMyProfile { get; set; }
    public long Id { get; set; }
    /// <summary>Where it was opened from.</summary>
    public string? Source { get; set; }
    public Action<LoadProfile>? Callback { get; set; }
}
