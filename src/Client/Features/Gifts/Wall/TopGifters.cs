using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

namespace Quorzel.SocialGifting;

/// <summary>Who has given the owner of a wall most, if he lets others see it.</summary>
sealed class TopGifters : Component
{
    const int CountLimit = 10;

    int requests;

    public User Owner { get; set; } = null!;
    public bool IsMine { get; set; }

    public required ItemList<RankedGifter, GifterDetailsItem> Rows { get; init; }
    public required ListView List { get; init; }
    public required SceneObject ownerPrivacyNotice { get; init; }
    public required SceneObject visitorPrivacyNotice { get; init; }

    public static SceneObject Build()
    {
        var rows = new ItemList<RankedGifter, GifterDetailsItem>();
        var list = new ListView("List", rows) { Empty = new NothingHere("gifts", "social_gifting.no_gifters") };
        var (forOwner, forVisitor) = (
            PrivacyNotice.Build("social_gifting.privacy.owner_notice", isLink: true),
            PrivacyNotice.Build("social_gifting.privacy.visitor_notice")
        );
        return new Column("TopGifters", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                new LayoutElement { FlexibleHeight = 1 },
                new TopGifters
                {
                    Rows = rows,
                    List = list,
                    ownerPrivacyNotice = forOwner,
                    visitorPrivacyNotice = forVisitor,
                },
            },
            Children = { forOwner, forVisitor, list },
        };
    }

    protected override void WhenStarted() =>
        ownerPrivacyNotice.Get<Button>()!.Clicked.AddListener(() => GiftsLBHelper.OpenGiftsPrivacySettings(Owner));

    protected override void WhenEnabled()
    {
        var isHidden = GiftsHelper.HideTopGifters(Owner);
        ownerPrivacyNotice.SetActive(isHidden && IsMine);
        visitorPrivacyNotice.SetActive(isHidden && !IsMine);
        List.Object.SetActive(!isHidden || IsMine);
        if (isHidden && !IsMine)
            return;
        var request = ++requests;
        List.Component.IsLoading = true;
        GiftsActions.GetTopGifters(Owner.id, CountLimit, (isThere, gifters) =>
        {
            if (this == null || request != requests)
                return;
            List.Component.IsLoading = false;
            if (isThere)
                Rows.Data.Reset([
                    .. (gifters ?? []).Select((gifter, i) => new RankedGifter(i + 1, gifter.user ?? new(), gifter.total_value)),
                ]);
            else
                CommonPopupsHelper.ShowSomethingWentWrongPopup();
        });
    }
}
