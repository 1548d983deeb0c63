/*
 * Shows one of three panels: the booster in use, a booster waiting to be activated, or the way to
 * the store. WhenStarted requests the player's items and the active booster, and subscribes to the
 * store once the booster is known, so Render runs on what the store then holds. Render gives each
 * panel a yes or no; the panel shows or hides itself and wires its button when shown. A press goes
 * through Leave, which logs it and dismisses the popup before the player is taken elsewhere.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.MyItems;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ExpsLevel.ExperiencePointsPopup>("Prefabs/Popups/ExperiencePointsPopup")]

namespace Quorzel.ExpsLevel;

/// <summary>Tells of the booster in use, or how to come by one.</summary>
sealed class ExperiencePointsPopup : Component, ITemplate
{
    /// <summary>
    /// Set in the callback of WhenStarted, and null when no booster is in use. Later store changes
    /// redraw the panels but do not renew it.
    /// </summary>
    Item? active;

    public required ActiveBoosterPanel activeBoosterPanel { get; init; }
    public required NoActiveBoosterPanel spendBoosterPanel { get; init; }
    public required NoActiveBoosterPanel buyBoosterPanel { get; init; }

    public static SceneObject Build()
    {
        var (running, spend, buy) = (
            ActiveBoosterPanel.Build(),
            NoActiveBoosterPanel.Build("Activate", "xps.older.activate", "my_items.actions.activate", hasBooster: true),
            NoActiveBoosterPanel.Build("Buy", "xps.no_boosters", "xps.to_the_store", hasBooster: false)
        );
        return new PopupPanel("ExperiencePointsPopup", "star")
        {
            Components =
            {
                new ExperiencePointsPopup
                {
                    activeBoosterPanel = running.Get<ActiveBoosterPanel>()!,
                    spendBoosterPanel = spend.Get<NoActiveBoosterPanel>()!,
                    buyBoosterPanel = buy.Get<NoActiveBoosterPanel>()!,
                },
            },
            Children = { PopupPanel.Header("xps.title"), running, spend, buy },
        };
    }

    protected override void WhenStarted()
    {
        StoreActions.GetMyItems(null);
        // Subscribing inside the callback keeps Render from running before active is set, which
        // would offer a booster to a player who has one running. The popup may have closed
        // meanwhile, hence the null check.
        ItemsHelpers.GetActiveItem(ItemsHelpers.AppliesOn.Xps, booster =>
        {
            active = booster;
            if (this != null)
                StoreReducer.On(this, Render);
        });
    }

    void Render(State state)
    {
        // A list that has not arrived counts as empty, so the buy panel shows until it does.
        var items = state.GetState<StoreState>().myItems ?? [];
        var hasBooster = items.Any(item => item.applies_on == ItemsHelpers.AppliesOn.Xps);
        // The three conditions exclude one another. No items: buy. Items and an active booster:
        // active. Items but none active: spend if one of them applies to experience, otherwise
        // buy.
        activeBoosterPanel.Render(items.Any() && active is not null, active);
        spendBoosterPanel.Render(active is null && hasBooster, null);
        buyBoosterPanel.Render(!items.Any() || (active is null && !hasBooster), null);
        // Comes last, since the panels switched above change what the layout has to place.
        Layouts.Rebuild(Transform);
    }
}

abstract class ExperiencePointsPopupPanel : Component
{
    public required QuorzelGenericButton actionButton { get; init; }

    /// <summary>
    /// Switches visibility alone; the overrides call it first and then fill in what a visible panel
    /// needs.
    /// </summary>
    public virtual void Render(bool active, Item? booster) => Object.SetActive(active);

    /// <summary>
    /// Dismisses by the id in XpsPopupsHelper.OlderPopup, so the popup must have been queued under
    /// that id.
    /// </summary>
    protected static void Leave(string what)
    {
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new(what, InterfaceEvent.ComponentType.experience_points_popup)));
        PopupsScheduler.Dismiss(XpsPopupsHelper.OlderPopup);
    }

    protected static SceneObject Panel(string name, Component component, params ReadOnlySpan<SceneObject> children)
    {
        var panel = PopupPanel.Field(name, children);
        // Hidden until the first Render, or all three panels would show together while the booster
        // is being looked up.
        panel.ActiveSelf = false;
        panel.Components.Add(component);
        return panel;
    }
}

sealed class ActiveBoosterPanel : ExperiencePointsPopupPanel
{
    /// <summary>
    /// In seconds, the unit in which the remaining duration is compared.
    /// </summary>
    const int Day = 86_400;

    public required Image boosterImage { get; init; }
    public required Label boosterLabel { get; init; }
    public required TimeCounter boosterDuration { get; init; }
    public required Label timerText { get; init; }
    public required LocalizedText paramsManager { get; init; }

    public static SceneObject Build()
    {
        // Made ahead of the tree because each is needed twice: as a property of the panel and as a
        // component of an object in it.
        var (image, name, time, factor, counter) = (
            new Image { KeepsProportions = true, TakesRays = false },
            Theme.Title1.Label(Theme.BrassLight),
            Theme.Title2.Label(Theme.Ivory),
            new LocalizedText { Term = "xps.older.factor" },
            new TimeCounter { withDays = false }
        );
        var more = new GenericButton("More") { Surface = Theme.Buttons.Green, Term = "xps.to_the_store" };
        return Panel(
            "Active",
            new ActiveBoosterPanel
            {
                actionButton = more.Component,
                boosterImage = image,
                boosterLabel = name,
                boosterDuration = counter,
                timerText = time,
                paramsManager = factor,
            },
            new SceneObject("Picture")
            {
                Components =
                {
                    image,
                    new LayoutElement { PreferredHeight = 200 },
                },
            },
            new SceneObject("Name") { Components = { name } },
            new SceneObject("Factor") { Components = { Theme.Body1.Label(Theme.Ivory), factor } },
            new SceneObject("Time") { Components = { time, counter } },
            more
        );
    }

    public override void Render(bool active, Item? booster)
    {
        base.Render(active, booster);
        // A hidden panel keeps its former content, as nothing reads it until it is shown again.
        if (!active || booster is null)
            return;
        RunTimeTextFixer.Fix(boosterLabel, ItemsHelpers.TranslateItem(booster));
        ImageLoader.LoadSpriteToTarget(booster.avatar, boosterImage);
        actionButton.OnClick(() =>
        {
            Leave("buy_more_booster_clicked");
            OurSceneManager.GoToStore(ItemsHelpers.AppliesOn.Xps);
        });
        // An item that is not found, or a negative duration, becomes 0.
        var left = (int)Math.Max(0, StoreActions.FindMyItem(booster.id)?.duration ?? 0);
        // Below a day the counter runs and the text is red; from a day up the counter is off and
        // the label gets whole days. 3,600 counts down from an hour, while 90,000 / 86,400 gives 1
        // day.
        boosterDuration.Enabled = left < Day;
        timerText.Color = left < Day ? DesignConsts.STRAWBERRY : DesignConsts.WHITE;
        if (left < Day)
            boosterDuration.SetUntil(left);
        else
            timerText.Text = TimeAgo.TranslateDays(left / Day);
        // At most two decimals and a point in every language: 12.5 becomes 12.5% and 50 becomes
        // 50%.
        paramsManager.SetParameter(
            "Value",
            FormattableString.Invariant($"{ItemsHelpers.GetBoosterMultiplier(booster, percentage: true):0.##}%")
        );
    }
}

sealed class NoActiveBoosterPanel : ExperiencePointsPopupPanel
{
    /// <summary>The player has one that could be used.</summary>
    public required bool userHasBooster { get; init; }

    /// <summary>
    /// Serves both panels without an active booster. hasBooster is fixed here and later decides the
    /// logged event and the destination in Act.
    /// </summary>
    public static SceneObject Build(string name, string term, string action, bool hasBooster)
    {
        var button = new GenericButton("Action") { Surface = Theme.Buttons.Green, Term = action };
        return Panel(
            name,
            new NoActiveBoosterPanel { actionButton = button.Component, userHasBooster = hasBooster },
            PopupPanel.Line("Text", term, Theme.Body1, Theme.Ivory),
            button
        );
    }

    public override void Render(bool active, Item? booster)
    {
        base.Render(active, booster);
        if (active)
            actionButton.OnClick(Act);
    }

    /// <summary>
    /// A player without a booster goes to the store's experience items. One who has a booster goes
    /// to their own items, which lie in the profile or in a store tab, depending on MyItemsHelper.
    /// </summary>
    void Act()
    {
        Leave(userHasBooster ? "activate_booster_clicked" : "buy_booster_clicked");
        if (!userHasBooster)
            OurSceneManager.GoToStore(ItemsHelpers.AppliesOn.Xps);
        else if (MyItemsHelper.ShowMyItemsInsideProfile())
            MyItemsHelper.RedirectToMyItemsInProfile();
        else
            OurSceneManager.GoToStore("MyItemsTab");
    }
}
