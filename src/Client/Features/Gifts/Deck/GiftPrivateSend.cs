using Quorzel.Interface;

namespace Quorzel.SocialGifting;

/// <summary>Whether the chat of the club hears of a gift. The first time it is explained.</summary>
sealed class GiftPrivateSend : Component
{
    bool activeState;

    public required CheckBox checkbox { get; init; }
    public required Hint tooltip { get; init; }

    public bool GetCheckBoxState() => checkbox.Component.IsOn;

    /// <param name="state">It can be chosen at all.</param>
    public void Init(bool state, Action<bool> onStateChanged)
    {
        activeState = state;
        Object.SetActive(state);
        checkbox.Component.ValueChanged.AddListener(isOn =>
        {
            if (isOn && StorageHelper.ES3_Load(StorageHelper.ShowSocialGiftingPrivateSendMessageTooltip, true))
            {
                StorageHelper.ES3_Save(StorageHelper.ShowSocialGiftingPrivateSendMessageTooltip, false);
                tooltip.Component.Render();
            }
            onStateChanged(isOn);
        });
    }

    public void SetPrivateSendState(bool visible) => Object.SetActive(activeState && visible);
}
