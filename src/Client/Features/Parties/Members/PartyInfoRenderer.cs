/*
 * Shows the head of the party page and keeps it in step with the current party in the state. Build
 * ties picture, name, size and wallpaper button to one component, whose Render runs for the
 * followed party. A press on the picture raises a signal that PartyProfileController answers by
 * opening the edit drawer. ShowSize is shared with the member list, so both give the same figures.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Parties.Scripts.Models;

namespace Quorzel.Parties.Scripts.Views;

/// <summary>Picture, name and size of the open party.</summary>
sealed class PartyInfoRenderer : Component
{
    const float LogoSize = 240;

    public required Label partyName { get; init; }
    public required LocalizedText partyMembersCount { get; init; }
    public required SceneObject wallpaperButton { get; init; }
    public required PartyLogo partyLogo { get; init; }
    public required Button partyLogoButton { get; init; }

    public static SceneObject Build()
    {
        var (logo, wallpaper) = (new PartyPicture(LogoSize), new DesignButton("Wallpaper") { Term = "parties.wallpaper" });
        var name = Theme.Headline1.Label(Theme.BrassLight);
        // A long name stays on one line.
        name.Wraps = false;
        // Goes through the signal, so this block need not know how the drawer is opened.
        var press = new Button { Target = logo.Object.Get<RoundedImage>(), Clicked = { PartyProfileController.OnEditDrawerEnable.Raise } };
        // Needed for the press to land on the picture.
        logo.Object.Get<RoundedImage>()!.TakesRays = true;
        logo.Components.Add(press);
        var info = new PartyInfoRenderer
        {
            partyName = name,
            partyMembersCount = new(),
            wallpaperButton = wallpaper,
            partyLogo = logo.Component,
            partyLogoButton = press,
        };
        return new Column("Info", Theme.Space.Step, Alignment.MiddleCenter)
        {
            ExpandsWidth = true,
            Components = { info },
            Children =
            {
                new SceneObject("Picture")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children = { logo },
                },
                new SceneObject("Name") { Components = { info.partyName } },
                new SceneObject("Members") { Components = { Theme.Body1.Label(Theme.Mist), info.partyMembersCount } },
                wallpaper,
            },
        };
    }

    /// <summary>How many are in the party, and how many may be.</summary>
    public static void ShowSize(LocalizedText count, Party party)
    {
        // With 3 members and a limit of 50, VALUE is 3 and VALUE2 is 50. Without constants the
        // limit reads 0. The invariant culture keeps the digits free of local formatting.
        count.SetParameter("VALUE", party.party_users.Count.ToString(CultureInfo.InvariantCulture));
        count.SetParameter(
            "VALUE2",
            (UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.party_max_size ?? 0).ToString(CultureInfo.InvariantCulture)
        );
        // Comes last, when both parameters are in place.
        count.Term = "parties.info.members";
    }

    protected override void WhenEnabled()
    {
        // Checked each time the block is enabled, not when it is built.
        wallpaperButton.SetActive(PartyHelper.IsWallpapersEnabled());
        UniduxWrapper.Follow(this, state => state.GetState<PartyState>().currentParty, Render);
    }

    void Render(Party? party)
    {
        // Keeps the last party on view when the state no longer has one, for instance while the
        // page closes.
        if (party is null)
            return;
        RunTimeTextFixer.Fix(partyName, party.name ?? "");
        ShowSize(partyMembersCount, party);
        partyLogo.Render(party.avatar);
        // The picture is there for everybody, but pressing it opens the editor for the creator
        // alone.
        partyLogoButton.Enabled = party.IamCreator();
    }
}
