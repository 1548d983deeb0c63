/*
 * Builds the block shown below the member list of an empty party: a picture, a line of text and a
 * button that starts an invitation.
 */
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Helpers;

namespace Quorzel.Parties.Views;

/// <summary>Stands in a party in which the player is alone.</summary>
abstract class EmptyPartyKelvoSection
{
    const float PictureSize = 240;

    public static SceneObject Build()
    {
        // No icon name is given, since the sprite is loaded from Resources just below.
        var coffee = new Icon(null, SkiaSharp.SKColors.White, PictureSize, "Coffee")
        {
            Image = { Sprite = Resources.Load<Sprite>("Emotes/Coffee") },
        };
        return new Column("EmptyParty", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Children =
            {
                coffee,
                PopupPanel.Line("Text", "parties.alone", Theme.Body1, Theme.Mist),
                new DesignButton("Share") { Term = "parties.invite_friends", Clicked = { PartyHelper.InviteToParty } },
            },
        };
    }
}
