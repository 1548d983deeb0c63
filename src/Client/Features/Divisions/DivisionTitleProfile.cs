using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.Divisions.DivisionTitleProfile>(order: 20)]

namespace Quorzel.Divisions;

/// <summary>The title that a player shows in the profile.</summary>
sealed class DivisionTitleProfile : ProfileChip
{
    public override bool IsOffered => Helper.DoesUserHaveDivision(Player);

    public override string Title => I18n.T(Player.division_title!.title ?? "", applyRTL: false);

    public override string Details => GamesHelper.GetGameName(Player.division_title!.game_module ?? "", fix: true);

    public override bool LeadsOn => true;

    public override void ShowPicture(Image image)
    {
        image.Sprite = Interface.Icon.Load("trophy");
        ImageLoader.LoadSpriteToTarget(Player.division_title!.icon, image);
    }

    public override void Press()
    {
        if (!PopupsScheduler.ContainsPopup("user_profile_edit_page"))
            DivisionsActions.LoadProfile(Player.id, Show);
    }

    /// <summary>The player has pinned another one.</summary>
    void Show(DivisionTitle title)
    {
        Player.division_title = title;
        Refresh();
    }
}
