using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CreateCompetitionRenderer>("Competitions/NewCompetitionPopUp")]

namespace Quorzel;

/// <summary>The form for a new competition, of the game whose competitions are listed.</summary>
class CreateCompetitionRenderer : PopupRenderer<CreateCompetitionPopupParameters>, ITemplate
{
    const int FeeStep = 10;

    protected readonly OptionsState optionsState = new();

    /// <summary>As they are offered: the evening may end meanwhile.</summary>
    string[] days = [];

    public required CompetitionForm form { get; init; }

    /// <summary>The name under which the form says that an option is new.</summary>
    protected virtual string NewOptionsSource => "competition";

    protected virtual string CreationConfirmationPopupTitle => "competitions.popups.warning";

    protected virtual bool ChoosesGame => false;

    protected static string GameModule => UniduxWrapper.State.GetState<CompetitionState>().gameModule ?? "";

    static bool HasTurnTimes => SignedIn.Settings is { new_competitions_game_speed: true };

    static List<int> TurnTimes => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.comps_play_timeouts ?? [];

    public static SceneObject Build()
    {
        var form = new CompetitionForm();
        return form.Sheet(new CreateCompetitionRenderer { form = form }, () => PopupsScheduler.Dismiss("create_comp_popup"));
    }

    protected override void WhenStarted()
    {
        form.chatToggle.Component.isOn = true;
        form.gameName.Object.SetActive(!ChoosesGame);
        foreach (var control in new KitObject[] { form.compTypesDropdown, form.compsCount, form.chatShare, form.voiceChatToggle })
            CompetitionForm.Show(control, false);
        CompetitionForm.Show(form.timer, !HasTurnTimes);
        CompetitionForm.Show(form.gameTurnTimer, HasTurnTimes);
        BindChoices();
        BindAmounts();
        BindToggles();
        form.createButton.Component.OnClick(Check);
        UniduxWrapper.Follow(this, state => state.GetState<CompetitionState>().gameModule, RenderGame);
    }

    protected virtual void createCompetition() => CompetitionActions.CreateCompetition(optionsState.CompetitionOptions());

    protected void calculatePrice()
    {
        form.price.Text = optionsState.price.Grouped();
        form.numberOfSeats.Count = optionsState.CompsCount * optionsState.Seats;
        form.numberOfSeats.SetParameter("SEATS", $"{optionsState.CompsCount * optionsState.Seats}");
    }

    protected void OnAutoAcceptToggleValueChanged(bool isOn)
    {
        optionsState.autoAccept = isOn;
        if (isOn)
            form.startDateToggle.Component.isOn = false;
        else
            optionsState.joinCode = form.joinCodeToggle.Component.isOn = false;
        SetStartDate(form.startDateToggle.Component.isOn);
    }

    void BindChoices()
    {
        form.numberOfRounds.Component.currentIndex = optionsState.numRounds;
        form.numberOfRounds.Component.OnValueChange(index =>
        {
            optionsState.numRounds = index;
            calculatePrice();
        });
        form.startsWithin.Component.currentIndex = optionsState.startWithin;
        form.startsWithin.Component.OnValueChange(index => optionsState.startWithin = index);
        form.timer.Component.currentIndex = optionsState.timer;
        form.timer.Component.OnValueChange(index => optionsState.timer = index);
        form.gameTurnTimer.Component.ValueChanged.AddListener(value =>
        {
            if (value >= 1)
                optionsState.timer = TurnTimes[(int)value - 1];
        });
    }

    void BindAmounts()
    {
        form.entryFee.Component.ValueChanged.AddListener(text => optionsState.entryFee = text);
        form.prize.Component.ValueChanged.AddListener(text =>
        {
            optionsState.prize = text;
            calculatePrice();
        });
    }

    void BindToggles()
    {
        form.autoAcceptToggle.Component.AddListener(OnAutoAcceptToggleValueChanged);
        form.shuffleSeatsToggle.Component.AddListener(isOn => optionsState.shuffle = isOn);
        form.chatToggle.Component.AddListener(isOn => optionsState.chat = isOn);
        form.startDateToggle.Component.AddListener(SetStartDate);
        form.joinCodeToggle.Component.AddListener(isOn =>
        {
            form.autoAcceptToggle.Component.isOn = isOn;
            OnAutoAcceptToggleValueChanged(isOn);
            optionsState.joinCode = isOn;
        });
        form.startDateDropdown.Component.ValueChanged.AddListener(_ => OfferHours());
        form.startTimeDropdown.Component.ValueChanged.AddListener(_ => TakeStart());
    }

    void SetStartDate(bool isOn)
    {
        form.startDateOn.SetActive(isOn);
        if (!isOn)
        {
            optionsState.autoAccept = form.autoAcceptToggle.Component.isOn;
            (optionsState.startDate, optionsState.startTime) = ("", "");
            return;
        }
        optionsState.autoAccept = form.autoAcceptToggle.Component.isOn = false;
        days = OptionsState.Days();
        form.startDateDropdown.Component.Options =
        [
            .. days.Select(day =>
                day switch
                {
                    OptionsState.Today => I18n.T("competitions.create.today"),
                    OptionsState.Tomorrow => I18n.T("competitions.create.tomorrow"),
                    _ => day,
                }
            ),
        ];
        OfferHours();
    }

    /// <summary>The chosen one stays, if the day has it.</summary>
    void OfferHours()
    {
        var hours = OptionsState.Hours(days[form.startDateDropdown.Component.Value]);
        form.startTimeDropdown.Component.Options = hours;
        form.startTimeDropdown.Component.Value = Math.Max(0, Array.IndexOf(hours, optionsState.startTime));
        TakeStart();
    }

    void TakeStart() =>
        (optionsState.startDate, optionsState.startTime) = (
            days[form.startDateDropdown.Component.Value],
            form.startTimeDropdown.Component.Options[form.startTimeDropdown.Component.Value]
        );

    /// <summary>What the game lets its players choose.</summary>
    void RenderGame(string? game)
    {
        var module = GameStore.GetGame(game);
        optionsState.seats_per_comp = module?.CompetitionSeats ?? 4;
        form.gameName.Term = "games." + game;
        RenderPlayers(module);
        CompetitionForm.Show(
            form.joinCodeToggle,
            SignedIn.Settings is { create_competition_with_code: true }
                && UniduxWrapper
                    .State.GetState<SettingsState>()
                    .consts?.app_consts?.join_code_competition_game_modules?.Contains(game ?? "") == true
        );
        foreach (var earlier in form.optionsParent.GetAllInChildren<GameOptionRenderer>(includeInactive: true))
            earlier.Object.DestroyNow();
        optionsState.Choices.RemoveAll();
        GameOptionsHelper.Offer(
            module?.ChoicesFor(ChosenFor.Competition) ?? [],
            (value, key) => optionsState.Choices[key] = value,
            form.optionsParent,
            form.numberOfPlayers.Object.Parent!.SiblingIndex + 1,
            NewOptionsSource
        );
        ShowSeats();
    }

    void RenderPlayers(Game? module)
    {
        int[] counts = module?.GetDefaultNumOfPlayers() is null
            ? []
            : [.. module.NumOfPlayersNewGameOptions().Where(count => count is 2 or 4 or 6)];
        CompetitionForm.Show(form.numberOfPlayers, counts.Length > 1);
        if (counts.Length > 1)
        {
            form.numberOfPlayers.Component.Offer(counts, Math.Max(0, Array.IndexOf(counts, optionsState.seats_per_comp)), index =>
            {
                optionsState.seats_per_comp = counts[index];
                ShowSeats();
            });
        }
    }

    void ShowSeats()
    {
        form.numberOfRounds.Component.ChangeOptions([.. Enumerable.Range(0, 4).Select(optionsState.SeatsOf)]);
        calculatePrice();
    }

    void Check()
    {
        var (fee, prize, tokens) = (
            OptionsState.Amount(optionsState.entryFee),
            OptionsState.Amount(optionsState.prize),
            SignedIn.User?.game_tokens ?? 0
        );
        if (optionsState.entryFee == "")
            Refuse("entry_fee_empty");
        else if (fee % FeeStep != 0)
            Refuse("entry_fee_error");
        else if (optionsState.prize == "")
            Refuse("prize_empty");
        else if (tokens < Math.Max(prize, optionsState.price))
            CommonPopupsHelper.ShowNotEnoughTokensPopup("CreateCompetition", (int)Math.Min(int.MaxValue, optionsState.price));
        else if (prize < fee)
            Refuse("prize_error");
        else if (HasTurnTimes && form.gameTurnTimer.Component.Value < 1)
            Refuse("game_speed");
        else
            ShowCreationConfirmationPopup();
    }

    static void Refuse(string reason) =>
        PopupsScheduler.Show(new BasePopup("create_comp_msg") { Message = I18n.T("competitions_msgs." + reason) });

    void ShowCreationConfirmationPopup() =>
        Confirmation.AskToSpend(
            "comp_entrance",
            I18n.T(CreationConfirmationPopupTitle),
            I18n.T("in_competition.popups.entrance_warning.confirm_create_msg", "PRICE", optionsState.price.Grouped()),
            ("yes", createCompetition),
            ("no", null)
        );
}
