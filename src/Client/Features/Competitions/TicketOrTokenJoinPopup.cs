using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.TicketOrTokenJoinPopup>("Competitions/CompetitionJoinPopUpNew")]

namespace Quorzel;

/// <summary>The player chooses what to pay with, for a competition or for an event.</summary>
sealed class TicketOrTokenJoinPopup : Component, ITemplate
{
    const int LineLength = 44,
        PriceLineLength = 55;

    public enum PayType
    {
        generic_ticket,
        game_module_ticket,
        Tokens,
    }

    public required Label header { get; init; }
    public required Label body { get; init; }
    public required Label confirmation { get; init; }
    public required SceneObject prize { get; init; }
    public required CompetitionPrizes prizes { get; init; }
    public required DivisionPoints points { get; init; }
    public required PayOption tokens { get; init; }
    public required PayOption genericTicket { get; init; }
    public required PayOption moduleTicket { get; init; }
    public required DesignButton confirm { get; init; }

    PayType? currentPayType;
    bool isComp;
    int fee;

    public static SceneObject Build()
    {
        var (prizes, points, confirm) = (
            CompetitionPrizes.Build(Theme.Headline1, Alignment.MiddleCenter),
            DivisionPoints.Build(),
            new DesignButton("Confirm") { Term = "in_competition.popups.entrance_warning.yes" }
        );
        var (tokens, generic, module) = (PayOption.Build("Tokens"), PayOption.Build("GenericTicket"), PayOption.Build("GameTicket"));
        var popup = new TicketOrTokenJoinPopup
        {
            header = Theme.Headline1.Label(Theme.BrassLight),
            body = Theme.Body1.Label(Theme.Ivory),
            confirmation = Theme.Body2.Label(Theme.Mist),
            prizes = prizes.Get<CompetitionPrizes>()!,
            points = points.Get<DivisionPoints>()!,
            tokens = tokens.Get<PayOption>()!,
            genericTicket = generic.Get<PayOption>()!,
            moduleTicket = module.Get<PayOption>()!,
            confirm = confirm,
            prize = new Row("Prize", Theme.Space.Inside, Alignment.MiddleCenter)
            {
                Padding = new(Theme.Space.Inside),
                Components =
                {
                    new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Panel },
                },
                Children = { prizes, points },
            },
        };
        return new PopupPanel("JoinCompetition", "ticket")
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Header") { Components = { popup.header } },
                new SceneObject("Body") { Components = { popup.body } },
                popup.prize,
                new Row("Options", Theme.Space.BetweenTargets, Alignment.UpperLeft)
                {
                    ExpandsWidth = true,
                    Children = { tokens, generic, module },
                },
                new SceneObject("Confirmation") { Components = { popup.confirmation } },
                PopupPanel.Buttons(
                    confirm,
                    new DesignButton("Cancel")
                    {
                        Term = "in_competition.popups.entrance_warning.no",
                        Style = ButtonStyle.Outline,
                        Clicked = { popup.Close },
                    }
                ),
            },
        };
    }

    public void Render(
        Competition competition,
        Item? compTicket,
        Item? gameTicket,
        bool hideTokens,
        string? from,
        long? fromId,
        Action? callback
    )
    {
        (isComp, fee) = (true, competition.entry_fee ?? 0);
        var winners = CompetitionsHelper.WinnersOf(competition);
        header.Text = I18n.T("competition.join_popup.header");
        body.Text = I18n.T(winners > 1 ? "competition.join_popup.shared" : "competition.join_popup.join_msg", "COUNT", winners);
        prizes.Show(competition, onlyFirst: true);
        points.Show(competition);
        Offer(compTicket, gameTicket, hideTokens, I18n.T("games." + competition.game_module));
        Choose(
            hideTokens
                ? gameTicket is null
                    ? PayType.generic_ticket
                    : PayType.game_module_ticket
                : PayType.Tokens
        );
        confirm.Clicked.AddListener(() =>
        {
            Close();
            var payment = Payment;
            if (CompetitionsHelper.IsRapidCompetition(competition))
            {
                RegularGamesActions.JoinCompetitionsMatchmaking(competition, payment, from, fromId, null, null, null);
                callback?.Invoke();
            }
            else
            {
                CompetitionActions.RequestToJoin(competition, payment, from, fromId, callback);
            }
        });
    }

    /// <param name="onConfirm">Takes the way to pay.</param>
    public void Render(GameEvent gameEvent, Item? compTicket, Action<string>? onConfirm)
    {
        (isComp, fee) = (false, gameEvent.entry_fee);
        (header.Text, body.Text) = (I18n.T("popups.events.join_event"), I18n.T("game_event.join_popup.join_msg"));
        prize.SetActive(false);
        Offer(compTicket, null, hideTokens: false, "");
        Choose(compTicket is null ? PayType.Tokens : PayType.generic_ticket);
        confirm.Clicked.AddListener(() =>
        {
            Close();
            onConfirm?.Invoke(Payment);
        });
    }

    string Payment =>
        currentPayType switch
        {
            PayType.generic_ticket => "generic_ticket",
            PayType.game_module_ticket => "game_module_ticket",
            _ => "tokens",
        };

    void Offer(Item? compTicket, Item? gameTicket, bool hideTokens, string game)
    {
        tokens.Object.SetActive(!hideTokens);
        genericTicket.Object.SetActive(compTicket is not null);
        moduleTicket.Object.SetActive(gameTicket is not null);
        tokens.ShowTokens(I18n.T("tokens_amount", "AMOUNT", StringHelpers.NumberFormat(fee)));
        if (compTicket is not null)
            genericTicket.ShowTicket(compTicket, I18n.T("competition.ticket.any_game"));
        if (gameTicket is not null)
            moduleTicket.ShowTicket(gameTicket, game);
        tokens.Chosen.AddListener(() => Choose(PayType.Tokens));
        genericTicket.Chosen.AddListener(() => Choose(PayType.generic_ticket));
        moduleTicket.Chosen.AddListener(() => Choose(PayType.game_module_ticket));
    }

    void Choose(PayType type)
    {
        if (type == currentPayType)
            return;
        currentPayType = type;
        tokens.Mark(type == PayType.Tokens);
        genericTicket.Mark(type == PayType.generic_ticket);
        moduleTicket.Mark(type == PayType.game_module_ticket);
        confirmation.Text =
            type == PayType.Tokens
                ? I18n.T(
                    isComp ? "in_competition.popups.entrance_warning.confirm_join_msg" : "game_event.popup.join_tokens",
                    "PRICE",
                    fee.Grouped(),
                    PriceLineLength
                )
                : I18n.T(isComp ? "competition.join_popup.ticket.are_you_sure" : "game_event.popup.join_tickets", LineLength);
    }

    void Close() => PopupsScheduler.Dismiss(PopupsScheduler.GetPopupAround(Object)?.ID ?? "");
}

/// <summary>One way to pay, of which one is chosen.</summary>
sealed class PayOption : Component
{
    const float PictureHeight = 132,
        PictureWidth = 200,
        Grown = 1.12f;

    public required RoundedImage face { get; init; }
    public required SceneObject picture { get; init; }
    public required Image image { get; init; }
    public required Label text { get; init; }

    public UiEvent Chosen { get; } = new();

    public static SceneObject Build(string name)
    {
        var (face, text, image) = (
            Theme.Row.Image(Theme.Radius.Panel),
            Theme.Body2_Bold.Label(Theme.Ivory),
            new Image { KeepsProportions = true, TakesRays = false }
        );
        var picture = new Artwork("Picture", image, PictureWidth, PictureHeight);
        var option = new PayOption
        {
            face = face,
            picture = picture,
            image = image,
            text = text,
        };
        return new Column(name, Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Padding = new(12, Theme.Space.BetweenBlocks),
            Components =
            {
                face,
                option,
                new Button { Tints = ButtonFace.Tints, Clicked = { () => option.Chosen.Raise() } },
                new LayoutElement { PreferredWidth = 0 },
            },
            Children = { picture, new Words("Text", text) },
        };
    }

    public void ShowTokens(string amount)
    {
        text.Text = amount;
        image.Sprite = Resources.Load<Sprite>("Competitions/tokens");
    }

    public void ShowTicket(Item ticket, string name)
    {
        text.Text = name;
        image.Color = SkiaSharp.SKColors.Transparent;
        ticket
            .DisplayAsset(
                (sprite, _) =>
                {
                    if (this == null || sprite == null)
                        return;
                    image.Sprite = sprite;
                    image.Color = SkiaSharp.SKColors.White;
                },
                picture
            )
            .Forget();
    }

    public void Mark(bool isChosen)
    {
        (face.OutlineColor, face.OutlineWidth) = (Theme.Brass, isChosen ? 4 : 0);
        text.Color = isChosen ? Theme.Ivory : Theme.Mist;
        picture.Transform.ScaleTo(isChosen ? Grown : 1, .3).Ease(Ease.OutBack);
    }
}
