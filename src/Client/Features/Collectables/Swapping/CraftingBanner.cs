using System.Globalization;
using Quorzel.Helpers;
using Quorzel.Interface;

namespace Quorzel.Collectables;

/// <summary>The way to swap cards, as long as that is possible.</summary>
sealed class CraftingBanner : KitObject
{
    readonly Label attempts = Theme.Body2_Bold.Label(Theme.BrassLight),
        time = Theme.Body2.Label(Theme.Mist);
    readonly CountDownTimer timer;
    readonly ListRow bannerBtn;
    UserItemExchange? offered;

    public CraftingBanner()
        : base("Swapping")
    {
        timer = new() { endsAtText = time };
        bannerBtn = new("Banner")
        {
            Icon = "swap",
            Term = "collectables.crafting.banner_title",
            DetailsTerm = "collectables.crafting.banner_subtitle",
            Clicked = { () => CraftingPopupHelper.ShowCraftingDrawer(offered, null) },
            End =
            {
                new Column("State", 4, Alignment.MiddleCenter)
                {
                    Children =
                    {
                        new Words("Attempts", attempts),
                        new Words("Time", time) { Components = { timer } },
                    },
                },
            },
        };
        Object.ActiveSelf = false;
        Components.Add(new VerticalGroup { ExpandsWidth = true });
        Children.Add(bannerBtn);
    }

    public void Init(UserItemExchange? userItemExchange)
    {
        offered = userItemExchange;
        Object.SetActive(userItemExchange?.item_exchange is not null);
        if (userItemExchange?.item_exchange is not { } exchange)
            return;
        attempts.Text = I18n.T(
            "collectables.crafting.exchange_attempts_counter",
            "COUNT",
            userItemExchange.exchange_limit.ToString(CultureInfo.InvariantCulture)
        );
        bannerBtn.Interactable = userItemExchange.exchange_limit > 0;
        timer.StartTimer(exchange.remaining_time, (float)Time.SinceStart, () => Object.SetActive(false));
    }
}
