using Quorzel.Interface;
using Quorzel.Parties.Scripts.Models;

namespace Quorzel;

/// <summary>A party's picture, or the faces of some who are in it.</summary>
sealed class PartyPicture : KitObject
{
    const float FaceShare = 0.56f;

    readonly RoundedImage picture = new() { Radius = Corners.Pill, OutlineColor = Theme.Line, OutlineWidth = 4, TakesRays = false };
    readonly PlayerPicture[] faces;

    public PartyPicture(float size) : base("PartyLogo")
    {
        faces = [Face(0.28f, 0.28f), Face(0.72f, 0.28f), Face(0.5f, 0.72f)];
        var whole = new SceneObject("Picture") { ActiveSelf = false, Components = { picture } };
        whole.Transform.Fill();
        Transform.Size = new(size);
        Components.Add(new LayoutElement { MinWidth = size, MinHeight = size, PreferredWidth = size, PreferredHeight = size });
        Children.Add(whole);
        foreach (var face in faces)
            Children.Add(face);

        PlayerPicture Face(float x, float y) => new(size * FaceShare) { Transform = { AnchorMin = new(x, y), AnchorMax = new(x, y) }, Object = { ActiveSelf = false } };
    }

    public void Show(Party party)
    {
        var hasPicture = party.avatar is { Length: > 0 } and not ("false" or "False");
        picture.Object.SetActive(false);
        if (hasPicture)
            ImageLoader.LoadSpriteToTarget(party.avatar, picture);
        var members = party.party_users.FindAll(member => member.user is not null);
        for (var i = 0; i < faces.Length; i++)
        {
            var isSeen = !hasPicture && i < members.Count;
            faces[i].Object.SetActive(isSeen);
            if (isSeen)
                faces[i].Component.SetUser(members[i]);
        }
    }
}
