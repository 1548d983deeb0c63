using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Shared.UI.Coplayers;

/// <summary>A card for each player whom the server suggests as a friend. It stays, whatever he becomes, until it is closed or has done its work.</summary>
sealed class SuggestedFriendsManager : Component
{
    const float CardHeight = 330;

    readonly Dictionary<long, SuggestedFriendRenderer> cachedPlayers = [];

    public required SceneObject suggestedFriendsContainer { get; init; }

    public required SceneObject suggestedFriendPrefab { get; init; }

    public static SceneObject Build()
    {
        var shelf = new Shelf("Suggested", CardHeight);
        var card = SuggestedFriendRenderer.Build();
        card.ActiveSelf = false;
        shelf.Items.Add(card);
        return new Column("SuggestedFriends")
        {
            ExpandsWidth = true,
            Components =
            {
                new SuggestedFriendsManager { suggestedFriendsContainer = shelf.Row, suggestedFriendPrefab = card },
            },
            Children =
            {
                new SectionHeader("Title") { Term = "friends.suggested" },
                shelf,
            },
        };
    }

    public bool CanShow() => cachedPlayers.Count > 0;

    public void UpdateLayout()
    {
        foreach (
            var player in CoplayersHelper
                .GetCoPlayersWithRelation(CoplayersHelper.SUGGESTED)
                .Where(player => !cachedPlayers.ContainsKey(player.Id))
        )
        {
            var card = suggestedFriendPrefab.Copy(suggestedFriendsContainer);
            card.SetActive(true);
            cachedPlayers[player.Id] = card.Get<SuggestedFriendRenderer>()!;
            cachedPlayers[player.Id].Initialize(player, this);
        }
        foreach (var (id, card) in cachedPlayers.ToList())
        {
            var relation = CoplayersHelper.GetCoplayer(id)?.relation;
            // Nothing is left to be done about a friend, or where one has blocked the other.
            if (relation is CoplayersHelper.FRIENDS or CoplayersHelper.BLOCKED or CoplayersHelper.GOT_BLOCKED)
                DestroySuggested(id, card);
            else
                card.UpdateRelation(relation);
        }
        ShowIfAny();
    }

    public void DestroySuggested(long id, SuggestedFriendRenderer card)
    {
        cachedPlayers.Remove(id);
        card.Object.Destroy();
        ShowIfAny();
    }

    void ShowIfAny()
    {
        foreach (var part in Object.Children)
            part.SetActive(CanShow());
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(this, [FriendsReducer.name], _ => UpdateLayout(), useTakeUntilDisable: true);
}

sealed class SuggestedFriendRenderer : Component
{
    const float Width = 300,
        PictureSize = 120,
        CloseSize = 56;

    public required PlayerPicture avatarNewUI { get; init; }
    public required PlayerName loginTextUI { get; init; }
    public required GenericButton button { get; init; }
    public required GenericButton closeButton { get; init; }

    int? relation;

    public static SceneObject Build()
    {
        var card = new SuggestedFriendRenderer
        {
            avatarNewUI = new(PictureSize),
            loginTextUI = new(Theme.Body2_Bold),
            button = new("Action")
            {
                Type = Theme.ButtonS,
                Height = Theme.ButtonHeight.Small,
                Padding = new(8, 0),
                Text = " ",
            },
            closeButton = new IconButton("Dismiss", "close")
            {
                Width = CloseSize,
                Height = CloseSize,
                IconSize = 28,
                Surface = new(Theme.Line, Theme.Ivory),
                Radius = Corners.Pill,
            },
        };
        card.closeButton.Components.Add(new CardCorner());
        return new Column("Suggestion", 12, Alignment.UpperCenter)
        {
            Transform = { Size = new(Width, 0) },
            Padding = new(16),
            ExpandsWidth = true,
            Width = Width,
            Components = { Theme.Row.Image(Theme.Radius.Panel), card },
            Children =
            {
                new SceneObject("Picture")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children = { card.avatarNewUI },
                },
                card.loginTextUI,
                card.button,
                card.closeButton,
            },
        };
    }

    public void Initialize(Coplayer coplayer, SuggestedFriendsManager manager)
    {
        var id = coplayer.Id;
        avatarNewUI.Component.SetUser(coplayer.ToMinUser());
        loginTextUI.Component.SetUser(coplayer.ToUser(), ItemsHelpers.DARK_BACKGROUND);
        avatarNewUI.Pressed = () => CoplayersHelper.GetUser(id, source: "friend_suggestion");
        // The second press of a double click would take back what the first has asked.
        button.Component.OnClick(() => Act(id, manager));
        closeButton.Component.OnClickWithNoThrottle(() =>
        {
            if (relation == CoplayersHelper.SUGGESTED)
                CoplayersHelper.RemoveSuggested(id);
            manager.DestroySuggested(id, this);
        });
        UpdateRelation(coplayer.relation);
    }

    public void UpdateRelation(int? relation)
    {
        this.relation = relation;
        button.Component.SetText(
            I18n.T(
                relation switch
                {
                    null or CoplayersHelper.SUGGESTED => "profile.actions.add_friend",
                    CoplayersHelper.WAITING => "friends.requests.accept",
                    _ => "profile.actions.pending",
                }
            )
        );
        button.Surface = relation == CoplayersHelper.PENDING ? Theme.Buttons.SolidGrey : Theme.Buttons.Green;
    }

    void Act(long id, SuggestedFriendsManager manager)
    {
        switch (relation)
        {
            case CoplayersHelper.WAITING:
                CoplayersHelper.AcceptFriend(id);
                manager.DestroySuggested(id, this);
                break;
            case null or CoplayersHelper.SUGGESTED:
                CoplayersHelper.AddCoplayer(id);
                break;
            default:
                CoplayersHelper.RemoveCoplayer(id);
                break;
        }
    }

    /// <summary>Stands where reading ends.</summary>
    sealed class CardCorner : Component
    {
        protected override void WhenEnabled()
        {
            var side = ReadingOrder.BeginsAtRight(Transform.Parent!) ? 0 : 1;
            Object.Get<LayoutElement>()!.IgnoresLayout = true;
            (Transform.AnchorMin, Transform.AnchorMax, Transform.Pivot) = (new(side, 1), new(side, 1), new(side, 1));
            Transform.AnchoredPosition = new(side == 0 ? 8 : -8, -8);
        }
    }
}
