using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Parties.Scripts.Actions;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Views;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Parties.Views;

/// <param name="FreeCompsCurrentCount">How many of the free ones are used up.</param>
/// <param name="NextAvailableCompetitionDate">When the next one is free, in Unix seconds.</param>
/// <param name="PaidCompsCount">How many the party's paid time still brings.</param>
sealed record PartyPreset(Competition Model, int FreeCompsCurrentCount, int NextAvailableCompetitionDate, int PaidCompsCount);

/// <summary>Competitions that can begin with one press, in the game that the open party has chosen.</summary>
sealed class CompetitionPresetsListOSA : Component
{
    public required ItemList<PartyPreset, CompetitionPresetBoxHolder> List { get; init; }
    public required ListState View { get; init; }

    string asked = "";

    public static SceneObject Build()
    {
        var list = new ItemList<PartyPreset, CompetitionPresetBoxHolder>();
        var view = new ListView("Presets", list) { Empty = new NothingHere("trophy", "parties.no_presets") };
        var presets = new CompetitionPresetsListOSA { List = list, View = view.Component };
        view.Pulled.Add(presets.FetchCompetitionsList);
        view.Components.Add(presets);
        return view;
    }

    public void FetchCompetitionsList()
    {
        var state = UniduxWrapper.State.GetState<PartyState>();
        if (state is not { currentParty: { } party, currentPartyGame: { Length: > 0 } game })
            return;
        asked = game;
        PartyActions.FetchCompetitionPresetsList(party.id, game, answer =>
        {
            if (this != null && asked == game)
                List.Data.Reset(answer.Presets.Select(preset => new PartyPreset(preset, answer.Used, answer.Next, answer.Paid)));
        });
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<PartyState>().currentPartyGame,
            _ =>
            {
                View.IsLoading = true;
                FetchCompetitionsList();
            }
        );
}

/// <summary>A card whose press begins the competition, or says why it can't.</summary>
sealed class CompetitionPresetBoxHolder : Component, IRow<PartyPreset>
{
    public required CompetitionBox _renderer { get; init; }

    public static SceneObject Build()
    {
        var card = CompetitionBox.Build();
        card.Components.Add(new CompetitionPresetBoxHolder { _renderer = card.Get<CompetitionBox>()! });
        return card;
    }

    public void Show(PartyPreset item) =>
        _renderer.RenderPartyPresetBox(
            item.Model,
            item.FreeCompsCurrentCount,
            item.NextAvailableCompetitionDate,
            item.PaidCompsCount,
            OnClickEvent
        );

    static void OnClickEvent(int freeCompsCurrentCount, int nextAvailableCompetitionDate, int paidCompsCount, Competition model)
    {
        var remaining = nextAvailableCompetitionDate - (long)TimeAgo.ConvertToUnixTimestamp(Time.UtcNow);
        if (paidCompsCount == 0 && model.party_paid_feature_competition == true)
            PartyPopupsController.ShowPartiesPaidFeaturesRequiredPopup();
        else if (remaining >= 1 && model.entry_fee is null or < 1)
            PopupsScheduler.Show(
                new BasePopup<CreatePartyFreeCompTimerPopupParameters>(CreatePartyCompByPreset.Id)
                {
                    TemplatePath = "CreatePartyFreeCompTimer",
                    CloseBackground = false,
                    Parameters = { RemainingSeconds = (int)remaining },
                }
            );
        else
            PopupsScheduler.Show(
                new BasePopup<CreatePartyCompByPresetPopupParameters>(CreatePartyCompByPreset.Id)
                {
                    TemplatePath = "CreatePartyCompByPreset",
                    CloseBackground = false,
                    Parameters =
                    {
                        Model = model,
                        FreeCompsCurrentCount = freeCompsCurrentCount,
                        PaidCompsCount = paidCompsCount,
                    },
                }
            );
    }
}
