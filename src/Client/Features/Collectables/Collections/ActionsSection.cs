using System.Globalization;
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.MyItems;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Collectables;

/// <summary>What can be done with a level: paid for once all is there, used once it is the player's, or neither.</summary>
sealed class ActionsSection : KitObject
{
    const string UsePopup = "collectables_item_use_popup";
    const float SmallIcon = 44,
        Beat = 1.18f;

    readonly GenericButton advanceButton =
            new("Advance", new GenericButtonWithSplit())
            {
                Surface = Theme.Buttons.Play,
                Type = Theme.Headline2,
                Text = " ",
                Spacing = 14,
                Icon = "lock",
            },
        useButton =
            new("Use")
            {
                Surface = Theme.Buttons.Green,
                Type = Theme.Headline2,
                Term = "USE",
            };
    readonly Label silverTokensAmountText = Theme.Headline2.Label(Theme.Ink),
        collectablesAmountText = Theme.Headline2.Label(Theme.Ink),
        itemState = Theme.Title2.Label(Theme.Mint);
    readonly SceneObject silverPrice,
        label;

    ItemCollection? collection;
    Level? level;
    bool isReady;

    public ActionsSection()
        : base("Actions")
    {
        silverPrice = new Row("Silver", 10, Alignment.MiddleCenter)
        {
            Children = { Picture("Items/silverTokens"), new Words("Amount", silverTokensAmountText), new Icon("plus", Theme.Ink, 30) },
        };
        advanceButton.Children.Add(silverPrice);
        advanceButton.Children.Add(new Icon("packs", Theme.Ink, SmallIcon, "CardsIcon"));
        advanceButton.Children.Add(new Words("Amount", collectablesAmountText));
        useButton.Object.ActiveSelf = false;
        label = new Words("Label", itemState) { Components = { new LayoutElement { MinHeight = Theme.ButtonHeight.Small } } };
        Components.Add(new VerticalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true });
        Children.Add(advanceButton);
        Children.Add(useButton);
        Children.Add(label);
    }

    /// <summary>The player has held the button for long enough. Without it a press leads to a question.</summary>
    public Action<Level>? Held { get; set; }

    /// <summary>Told while he holds it, and whether he has let go too early.</summary>
    public Action<bool>? Holding { get; set; }

    static bool HoldsToAdvance => SignedIn.Settings is { hold_to_advance_item: true };

    public void Render(ItemCollection shown, int levelIndex)
    {
        (collection, level) = (shown, shown.levels![levelIndex]);
        var isNext = !level.claimed && (levelIndex == 0 || shown.levels[levelIndex - 1].claimed);
        advanceButton.Object.SetActive(isNext);
        if (isNext)
            RenderActionButton(level, levelIndex);
        RenderActionState(
            level,
            level.claimed
                ? levelIndex == shown.number_of_levels - 1
                    ? "completed"
                    : levelIndex > 0
                        ? "upgraded"
                        : "unlocked"
                : isNext
                    ? ""
                    : "locked"
        );
    }

    void RenderActionButton(Level next, int index)
    {
        var (cards, silver) = (next.RequiredCards, next.Price);
        isReady =
            CollectablesHelper.HasUserCollectedAllRequiredItems(SignedIn.User?.collectables, cards)
            && (SignedIn.User?.silver_tokens ?? 0) >= silver;
        ShowPrice(
            index == 0 ? "lock" : "arrow-up",
            index == 0 ? "collectables.unlock_label" : "collectables.upgrade_label",
            silver,
            cards.Values.Sum(),
            isReady
        );
        Listen(
            () => CollectablesPopupsHelper.ShowAdvanceConfirmationPopup(next.id, silver, cards.Values.Sum(), upgrade: index > 0),
            Held is { } hold ? () => hold(next) : null,
            Toast
        );
    }

    public void ShowPrice(string icon, string term, int silver, int cards, bool isReady)
    {
        advanceButton.Object.SetActive(true);
        advanceButton.Picture.Image.Sprite = Icon.Load(icon);
        Call(isReady);
        advanceButton.Surface = isReady ? Theme.Buttons.Play : Theme.Buttons.SolidGrey;
        advanceButton.Component.SetText(I18n.T(term));
        silverPrice.SetActive(silver > 0);
        silverTokensAmountText.Text = silver.Grouped();
        collectablesAmountText.Text = cards.ToString(CultureInfo.InvariantCulture);
        silverTokensAmountText.Color = collectablesAmountText.Color = advanceButton.Surface.Label;
        foreach (var mark in advanceButton.Object.Children.Where(child => child.Name == "CardsIcon").Append(silverPrice.Children[2]))
            mark.Get<Image>()!.Color = advanceButton.Surface.Label;
        this.isReady = isReady;
    }

    /// <summary>Whatever the button has done before.</summary>
    public Action Pressed
    {
        set => advanceButton.Component.OnClick(() => value());
    }

    /// <summary>The sign on the button beats while it can be pressed, and light sweeps over it.</summary>
    void Call(bool isReady)
    {
        var (sign, light) = (advanceButton.Picture.Transform, (GenericButtonWithSplit)advanceButton.Component);
        if (isReady)
            light.StartAnimation();
        else
            light.StopAnimation();
        Tweens.Kill(sign);
        sign.LocalScale = new(1);
        if (isReady)
            sign.ScaleTo(Beat, 0.45).Ease(Ease.InOutSine).Loop(thereAndBack: true);
    }

    /// <summary>Held or pressed, as the server has chosen.</summary>
    /// <param name="held">None where it is only pressed.</param>
    public void Listen(Action ask, Action? held, Action notReady)
    {
        if (!isReady)
            advanceButton.Component.OnClickWithNoThrottle(notReady);
        else if (HoldsToAdvance && held is not null)
            // The button still listens when something has come to be missing.
            advanceButton.Component.OnHold(
                () => WhileReady(held),
                () => WhileReady(() => Holding?.Invoke(true)),
                () => Holding?.Invoke(false)
            );
        else
            advanceButton.Component.OnClickWithNoThrottle(ask);
    }

    void WhileReady(Action action)
    {
        if (isReady)
            action();
    }

    public void ShowState(string? state)
    {
        advanceButton.Object.SetActive(state is null && advanceButton.Object.ActiveSelf);
        label.SetActive(!string.IsNullOrEmpty(state));
        if (string.IsNullOrEmpty(state))
            return;
        itemState.Text = I18n.T("collectables.state." + state);
        itemState.Color = state == "locked" ? Theme.Mist : Theme.Mint;
    }

    void RenderActionState(Level shown, string state)
    {
        var inUse = shown.item is { id: var item } && new ActiveCustomItems(SignedIn.User?.active_custom_items).ContainsKey(item);
        var canUse = shown is { claimed: true, user_item_id: not null } && !inUse;
        useButton.Object.SetActive(canUse);
        label.SetActive(!canUse && (inUse || state != ""));
        if (label.ActiveSelf)
            ShowState(inUse ? "used" : state);
        if (canUse)
            useButton.Component.OnClick(() => AskToUse(shown));
    }

    void AskToUse(Level used) =>
        PopupsScheduler.Show(
            new BasePopup(UsePopup)
            {
                Header = I18n.T("collectables.use_item"),
                Message = I18n.T("collectables.use_item_message"),
                CloseBackground = false,
                CloseButton = false,
                Buttons =
                [
                    new()
                    {
                        Title = I18n.T("USE"),
                        Callback = () => MyItemsActions.ActivateItems([used.user_item_id!.Value], null, isUsed => TakeUse(used, isUsed)),
                    },
                    new() { Title = I18n.T("cancel"), Callback = static () => PopupsScheduler.Dismiss(UsePopup) },
                ],
            }
        );

    /// <summary>The player's record tells it a little later.</summary>
    void TakeUse(Level used, bool isUsed)
    {
        PopupsScheduler.Dismiss(UsePopup);
        if (!isUsed)
            return;
        UniduxWrapper.Dispatch(MyItemsReducer.ActionCreator.ClearReducer());
        if (!Object.IsAlive || level != used)
            return;
        useButton.Object.SetActive(false);
        ShowState("used");
    }

    /// <summary>Whoever lacks nothing but silver tokens may buy them.</summary>
    void Toast()
    {
        if (level is not { } wanted)
            return;
        var missing = wanted.Price - (SignedIn.User?.silver_tokens ?? 0);
        if (
            missing <= 0
            || SignedIn.Settings is not { enable_instant_silver_tokens_buy_popup: true }
            || !CollectablesHelper.HasUserCollectedAllRequiredItems(SignedIn.User?.collectables, wanted.RequiredCards)
        )
        {
            SayWhatIsMissing();
            return;
        }
        var amount = missing.Grouped();
        CollectablesActions.GetSilverTokensOffers(
            offers =>
            {
                if (offers.GetOffers() is [])
                    SayWhatIsMissing();
                else
                    CollectablesPopupsHelper.ShowSilverTokensOffersPopup(amount, offers, null);
            },
            amount
        );
    }

    public void SayWhatIsMissing() => ToastMessage.ShowText(I18n.T("collectables.item_collection_popup_toast", 20, applyRTL: true));

    static SceneObject Picture(string name) => new Artwork(name, SmallIcon, name: "Picture");
}
