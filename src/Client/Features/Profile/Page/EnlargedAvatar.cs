using Quorzel.Interface;

[assembly: Template<Quorzel.Shared.UI.UserProfile.EnlargedAvatar>("UserProfile/Prefabs/EnlargedAvatar")]

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>A player's picture, as large as it can be seen.</summary>
sealed class EnlargedAvatar : ITemplate
{
    const float Size = 860;

    public static SceneObject Build()
    {
        var picture = new PlayerPicture(Size);
        picture.Rim.OutlineColor = Theme.Brass;
        return picture;
    }
}
