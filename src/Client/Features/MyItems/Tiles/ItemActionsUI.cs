using Quorzel.Interface;

namespace Quorzel.MyItems;

/// <summary>The sheet below the tiles with all that can be done with the chosen item.</summary>
sealed class ItemActionsUI : Component
{
    readonly ItemActionButton activateAction = new("Activate", "my_items.actions.activate")
    {
        Surface = Theme.Buttons.Green,
        Icon = "check",
    };
    readonly ItemActionButton useAction = new("Use", "my_items.actions.use") { Surface = Theme.Buttons.Green, Icon = "check" };
    readonly ItemActionButton repairAction = new("Repair", "my_items.actions.repair") { Surface = Theme.Buttons.Yellow, Icon = "coin" };
    readonly ItemActionButton upgradeAction = new("Upgrade", "my_items.actions.upgrade")
    {
        Surface = Theme.Buttons.Purple,
        Icon = "arrow-up",
    };
    readonly ItemActionButton infoAction = new("Info", "my_items.actions.info") { Icon = "info" };
    readonly ItemActionButton sendAction = new("Send", "my_items.actions.send") { Icon = "gifts" };
    readonly ItemActionButton removeAction = new("Remove", "my_items.actions.remove") { Icon = "remove" };
    readonly Label title = Theme.Title3.Label(Theme.BrassLight);

    ItemActionButton[] All => [activateAction, useAction, repairAction, upgradeAction, infoAction, sendAction, removeAction];

    public static ItemActionsUI Create(SceneObject sheet)
    {
        var actions = new ItemActionsUI();
        sheet.Children.Add(actions.Build());
        return actions;
    }

    public void InitActivateAction(Action onClick, bool activeState) => activateAction.Init(onClick, activeState);

    public void InitSendAction(Action onClick, bool activeState) => sendAction.Init(onClick, activeState);

    public void InitUseAction(Action onClick, bool activeState) => useAction.Init(onClick, activeState);

    public void InitRemoveAction(Action onClick, bool activeState) => removeAction.Init(onClick, activeState);

    public void InitInfoAction(Action onClick, bool activeState) => infoAction.Init(onClick, activeState);

    public void InitUpgradeAction(Action onClick, bool activeState) => upgradeAction.Init(onClick, activeState);

    /// <param name="cost">In tokens, said on the button.</param>
    public void InitRepairAction(Action onClick, bool interactableState, bool activeState, int? cost)
    {
        repairAction.Init(onClick, interactableState && activeState);
        repairAction.Interactable = interactableState;
        if (cost is { } tokens)
            repairAction.Component.SetText(I18n.Ours($"{I18n.T("my_items.actions.repair", applyRTL: false)}  {tokens.Grouped()}"));
    }

    public void SetUseActiveState(bool state) => useAction.Object.SetActive(state);

    /// <summary>Without any action there is nothing to show.</summary>
    public void Show(bool isChosen, string itemName)
    {
        title.Text = itemName;
        Object.SetActive(isChosen && Array.Exists(All, static action => action.Object.ActiveSelf));
    }

    SceneObject Build()
    {
        title.Wraps = false;
        var buttons = new Row("Buttons", Theme.Space.BetweenTargets, Alignment.UpperLeft) { ExpandsWidth = true };
        foreach (var action in All)
            buttons.Children.Add(action);
        return new Column("ItemActions", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            Padding = new(Theme.Space.BetweenBlocks, Theme.Space.BetweenTargets),
            ExpandsWidth = true,
            Components =
            {
                this,
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Panel,
                    OutlineColor = Theme.Line,
                    OutlineWidth = Theme.Hairline,
                },
            },
            Children = { new Words("Title", title), buttons },
        };
    }
}

/// <summary>Hidden until it is given something to do.</summary>
sealed class ItemActionButton : GenericButton
{
    bool initialized;

    public ItemActionButton(string name, string term)
        : base(name)
    {
        Object.ActiveSelf = false;
        Term = term;
        Type = Theme.ButtonS;
        Height = Theme.ButtonHeight.Medium;
        Padding = new(Theme.Space.BetweenTargets, 0);
        Spacing = 12;
        // All alike, however long their texts are.
        Room.PreferredWidth = 0;
    }

    /// <param name="onClick">Stays once it is given.</param>
    public void Init(Action onClick, bool isShown = true)
    {
        if (!initialized)
            Component.OnClickAction(onClick);
        initialized = true;
        Object.SetActive(isShown);
    }
}
