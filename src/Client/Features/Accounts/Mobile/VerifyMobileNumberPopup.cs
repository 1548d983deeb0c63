/*
 * Lets the player choose a country and type a mobile number, then requests a code for it.
 * WhenStarted loads the countries and picks a likely one; ShowCountry brings prefix, length limit,
 * flag and button into line with the choice. Number is worked out anew from the chosen country and
 * the typed text, and is null unless PhoneCountry accepts it. Both the button's state and Send
 * depend on that one value.
 */
using System.Globalization;
using Quorzel.Interface;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.VerifyMobileNumberPopup>("Settings/VerifyMobileNumberPopup")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Asks for a telephone number, and has a code sent there.</summary>
sealed class VerifyMobileNumberPopup : AccountForm, ITemplate
{
    const string UsualCountry = "JO";
    const float FlagWidth = 72,
        FlagHeight = 54;

    public required DropDown countriesDropdown { get; init; }
    public required Image countryFlag { get; init; }
    public required Label prefix { get; init; }
    public required TextField inputField { get; init; }

    List<PhoneCountry> countries = [];

    /// <summary>
    /// The dropdown's value is an index into countries, so the options must be kept in the same
    /// order as the list. Null if the list is empty.
    /// </summary>
    PhoneCountry? Country => countries.ElementAtOrDefault(countriesDropdown.Value);

    public static SceneObject Build()
    {
        var (countries, number) = (
            new DropDownField("Countries"),
            new InputField("Number") { Term = "mobile_verification.number", IsFirst = true }
        );
        var (flag, prefix) = (new Image { TakesRays = false }, Theme.Title3.Label(Theme.BrassLight));
        var (error, submit) = (ErrorLine(), new DesignButton("Submit") { Term = "mobile_verification.send_via_whatsapp" });
        // Lets the number take the width that flag and prefix leave in the line.
        number.Components.Add(
            new LayoutElement
            {
                FlexibleWidth = 1,
                MinHeight = Theme.Space.TouchTarget,
                LayoutPriority = 2,
            }
        );
        prefix.Wraps = false;
        var popup = new VerifyMobileNumberPopup
        {
            countriesDropdown = countries.Component,
            countryFlag = flag,
            prefix = prefix,
            inputField = number.Component,
            errorMessage = error,
            submitButton = submit.Component,
        };
        submit.Clicked.Add(popup.Send);
        return new Column("VerifyMobileNumber", Theme.Space.Inside)
        {
            ExpandsWidth = true,
            Components = { popup },
            Children =
            {
                countries,
                // A number is read from the left in every language.
                new("Line")
                {
                    Components =
                    {
                        new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleLeft },
                    },
                    Children =
                    {
                        new Artwork("Flag", flag, FlagWidth, FlagHeight),
                        new("Prefix") { Components = { prefix } },
                        number,
                    },
                },
                error.Object,
                submit,
            },
        };
    }

    protected override void WhenStarted()
    {
        countries = PhoneCountry.All();
        countriesDropdown.Options = countries.ConvertAll(country => country.Title);
        var home = SignedIn.User?.country_code?.ToUpperInvariant();
        // Tries the player's own country, then the usual one, then the first. If his is not listed
        // and "JO" stands at index 3, the value is 3; if neither is listed, -1 is raised to 0. A
        // missing country code matches nothing and falls through in the same way.
        var index = countries.FindIndex(country => country.Code == home);
        countriesDropdown.Value = Math.Max(0, index >= 0 ? index : countries.FindIndex(country => country.Code == UsualCountry));
        countriesDropdown.ValueChanged.AddListener(_ => ShowCountry());
        inputField.ValueChanged.AddListener(_ => Allow(Number != null));
        inputField.Submitted.AddListener(_ => Send());
        // The value was set before its listener was added, so the first country has to be shown by
        // hand.
        ShowCountry();
        inputField.Focus();
    }

    string? Number => Country?.ReadNumber(inputField.Text);

    void ShowCountry()
    {
        // The prefix's length is added to the limit to leave room for a typed calling code. With
        // code 962 the prefix "(+962)" has 6 characters, so a longest number of 9 digits gives a
        // limit of 15, and "+962" with 9 digits needs 13. Without a country the limit is 0.
        prefix.Text = string.Create(CultureInfo.InvariantCulture, $"(+{Country?.CallingCode})");
        // Some type their number with what they dial before it.
        inputField.CharacterLimit = Country?.LongestNumber + prefix.Text.Length ?? 0;
        // Hidden until the new picture arrives, so that the former country's flag does not stand
        // beside the new prefix. The callback compares again, because another country may have
        // been chosen while the picture was loading.
        countryFlag.Enabled = false;
        if (Country is { } country)
        {
            ImageLoader.LoadSprite(country.Flag, sprite =>
            {
                if (country != Country)
                    return;
                (countryFlag.Sprite, countryFlag.Enabled) = (sprite, true);
            });
        }
        Allow(Number != null);
    }

    /// <summary>
    /// Sends the number in E.164 form as ReadNumber returns it, not as it was typed.
    /// </summary>
    void Send()
    {
        if (Number is { } number)
            Submit(EmailAuthenticationActions.RequestMobileOtp("connect_mobile", number)).Forget();
    }
}
