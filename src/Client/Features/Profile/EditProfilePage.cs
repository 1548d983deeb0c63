namespace Quorzel.Shared.UI.UserProfile;

/// <summary>Where the player changes what stands on the own page. Until its template is there, nothing leads to it.</summary>
public sealed partial class EditProfilePage : Component
{
    const string NotThere = "The editor of the profile";

    public void UpdateProfilePageInstance(UserProfilePage page) => NotYet.Say(NotThere);

    public void FocusBioInputField() => NotYet.Say(NotThere);

    /// <summary>Asks first whether to save.</summary>
    public void ExitEditMode() => NotYet.Say(NotThere);
}
