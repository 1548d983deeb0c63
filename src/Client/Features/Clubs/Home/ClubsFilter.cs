/*
 * Lets the player narrow the list of clubs by type, level and country. WhenStarted fills the form
 * from the filter kept on ClubsScene, and the controls then change only the form. SubmitFilter
 * turns it into a JObject, stores that on the scene for the next opening, asks for the list and
 * closes the popup.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Template<Quorzel.ClubsFilter>("Clubs/Filter")]

namespace Quorzel;

/// <summary>Which clubs the list shows. Nothing changes there before it is asked for.</summary>
sealed class ClubsFilter : GenericPopupRenderer, ITemplate
{
    /// <summary>
    /// The index of the last segment, one past the end of types, so it must never be used to look a
    /// type up.
    /// </summary>
    const int AllTypes = 3;
    const float CountryRoom = 480;

    /// <summary>
    /// Values for group_type, in the order of the first three segments in Build. Changing one order
    /// without the other would filter by the wrong type.
    /// </summary>
    static readonly string[] types = ["closed", "open", "private"];

    public required QuorzelGenericSegmentedButton Types { get; init; }
    public required Segments Levels { get; init; }
    public required Toggle AllLevels { get; init; }
    public required Label Country { get; init; }

    /// <summary>
    /// The code goes into the filter; the name is only shown, and is kept beside it because the
    /// filter does not carry it.
    /// </summary>
    string countryCode = "",
        countryName = "";

    public static SceneObject Build()
    {
        var type = new Segments("Type") { Terms = ["clubs.filter.closed", "clubs.type.open", "clubs.type.private", "clubs.filter.all"] };
        var levels = new Segments("Level") { Texts = ["1", "2", "3", "4", "5", "6"] };
        var (all, country) = (
            new CheckBox("AllLevels") { Term = "clubs.filter.all_levels" },
            new ListRow("Country") { Icon = "country", Term = "clubs.filter.country" }
        );
        var name = Theme.Body1.Label(Theme.BrassLight);
        country.End.Add(new Words("Chosen", name));
        var (filter, reset) = (
            new DesignButton("Submit") { Term = "clubs.filter.show" },
            new DesignButton("Reset") { Term = "clubs.filter.reset", Style = ButtonStyle.Outline }
        );
        var popup = new ClubsFilter
        {
            Types = type.Component,
            Levels = levels,
            AllLevels = all.Component,
            Country = name,
        };
        filter.Clicked.Add(popup.SubmitFilter);
        reset.Clicked.Add(popup.ResetDefults);
        country.Clicked.Add(popup.OpenCountryPopup);
        return new PopupPanel("ClubsFilter", "sort")
        {
            Components = { popup },
            Children = { PopupPanel.Header("clubs.filter.title"), type, all, levels, country, PopupPanel.Buttons(filter, reset) },
        };
    }

    protected override void WhenStarted()
    {
        // A single level can be picked only while the box for all levels is off.
        AllLevels.ValueChanged.AddListener(isOn => Levels.Interactable = !isOn);
        Types.OnValueChange();
        Levels.Component.OnValueChange();
        FitchFilterData();
    }

    void FitchFilterData()
    {
        // Without a scene or an earlier filter this is an empty object, which leads to all types,
        // all levels and no country.
        var filter = ClubsScene.ins?.filterData ?? [];
        // A missing or unknown type gives -1 and so falls to AllTypes; "private" gives 2.
        Types.currentIndex = Array.IndexOf(types, filter["group_type"].ToText()) is >= 0 and var type ? type : AllTypes;
        // Levels count from 1 and segments from 0, so level 4 selects index 3. No level at all
        // means all levels, with the first segment waiting beneath.
        var level = (int?)filter["level"];
        Levels.Component.currentIndex = (level ?? 1) - 1;
        ShowAllLevels(level is null);
        SetCountryData(filter["country"].ToText(), filter["country"] is null ? "" : ClubsScene.ins?.filterCountryName ?? "");
    }

    /// <summary>
    /// Resets only the form; the list keeps its filter until SubmitFilter.
    /// </summary>
    void ResetDefults()
    {
        (Types.currentIndex, Levels.Component.currentIndex) = (AllTypes, 0);
        ShowAllLevels(true);
        SetCountryData("", "");
    }

    void ShowAllLevels(bool all)
    {
        // Sets the segments as well, so that they are right whether or not the toggle reports a
        // change.
        AllLevels.IsOn = all;
        Levels.Interactable = !all;
    }

    void OpenCountryPopup() =>
        AccountAccessPopupsHelper.ChooseCountryPopup(
            (code, name) =>
            {
                // The country is chosen later, and this popup may be gone by then.
                if (this != null)
                    SetCountryData(code, name);
            }
        );

    void SetCountryData(string code, string name)
    {
        (countryCode, countryName) = (code, name);
        // No name means every country; a real one is shortened to fit CountryRoom.
        if (name == "")
            Country.Text = I18n.T("clubs.filter.all");
        else
            RunTimeTextFixer.FixShortened(Country, name, CountryRoom);
    }

    void SubmitFilter()
    {
        // Only what narrows the list gets a key. Type open, level 4 and no country give
        // {"group_type":"open","level":4}, and a form left at "all" gives {}.
        var filter = new JObject();
        if (Types.currentIndex != AllTypes)
            filter["group_type"] = types[Types.currentIndex];
        if (!AllLevels.IsOn)
            filter["level"] = Levels.Component.currentIndex + 1;
        if (countryCode != "")
            filter["country"] = countryCode;
        if (ClubsScene.ins is { } screen)
            (screen.filterData, screen.filterCountryName) = (filter, countryName);
        ClubsActions.GetClubsList(filter);
        PopupsScheduler.Dismiss("club_Filter");
    }
}
