using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Models;

namespace Quorzel.Parties.Scripts.Views;

/// <summary>Says above a party's chat whether its features are paid for, and sells them.</summary>
sealed class PartyBannerRenderer : Component
{
    const float Width = 1000,
        Height = 200,
        PictureWidth = 330;

    public required LocalizedText bannerText { get; init; }
    public required CountDownTimer timer { get; init; }
    public required QuorzelGenericButton bannerButton { get; init; }
    public required RoundedImage banner { get; init; }
    public required SceneObject content { get; init; }

    public static SceneObject Build()
    {
        var (text, time, picture) = (
            new LocalizedText(),
            Theme.Body2.Label(Theme.BrassLight),
            new RoundedImage { Radius = Theme.Radius.Panel }
        );
        time.Wraps = false;
        var timer = new CountDownTimer { endsAtText = time, timerSettings = { showNumOfDays = true } };
        var button = new Button { Target = picture };
        var press = new QuorzelGenericButton { btn = button, img = picture };
        var banner = new Row("PartyBanner")
        {
            Object = { ActiveSelf = false },
            Transform = { Size = new(Width, Height) },
            Padding = new(Theme.Space.InsideWide, 0),
            Height = Height,
            Width = Width,
            Components = { picture, button, press },
            Children =
            {
                new Column("Texts", Theme.Space.Step, Alignment.MiddleLeft)
                {
                    ExpandsWidth = true,
                    Components =
                    {
                        new LayoutElement
                        {
                            MinWidth = 0,
                            PreferredWidth = Width - PictureWidth,
                            FlexibleWidth = 0,
                        },
                    },
                    Children =
                    {
                        new Words("Title", Theme.Title1, Theme.Ivory, atStart: true, wraps: true) { Component = text },
                        new Row("TimeLeft", Theme.Space.Step)
                        {
                            Children =
                            {
                                new Icon("timer", Theme.BrassLight, Theme.IconSize.Small),
                                new Words("Time", time) { Components = { timer } },
                            },
                        },
                    },
                },
            },
        };
        return new("PartyBannerRoom")
        {
            Components =
            {
                new PartyBannerRenderer
                {
                    bannerText = text,
                    timer = timer,
                    bannerButton = press,
                    banner = picture,
                    content = banner,
                },
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(0, Theme.Space.Step) },
            },
            Children = { banner },
        };
    }

    protected override void WhenEnabled()
    {
        var isOffered = SignedIn.Settings is { parties_subscription: true } && ChatHelper.IsCurrentChatOfType(ChatHelper.PARTY_CHAT);
        content.SetActive(isOffered);
        if (!isOffered)
            return;
        banner.Sprite = Resources.Load<Sprite>(I18n.IsCurrentLangRTL() ? "Parties/banner-rtl" : "Parties/banner-ltr");
        bannerButton.OnClick(PartyPopupsController.ShowPaidFeaturesPopup);
        UniduxWrapper.Follow(this, state => state.GetState<PartyState>().currentParty, Render);
    }

    void Render(Party? party)
    {
        if (party is null)
            return;
        if (party.HasPaidFeatures())
            EnablePaidFeaturesUI(party);
        else
            DisablePaidFeaturesUI();
    }

    void EnablePaidFeaturesUI(Party party)
    {
        timer.Object.Parent!.SetActive(true);
        bannerText.Term = "parties.banner.paid_features_active";
        timer.StartTimer(party.features_valid_until!.Value, party.response_received_at, DisablePaidFeaturesUI);
    }

    void DisablePaidFeaturesUI()
    {
        timer.Object.Parent!.SetActive(false);
        bannerText.Term = "parties.banner.paid_features_not_active";
    }
}
