using System.Globalization;
using PhoneNumbers;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>A country whose numbers may be verified.</summary>
/// <param name="Code">Two capital letters.</param>
/// <param name="Name">Ready for a label.</param>
sealed record PhoneCountry(string Code, string Name, string Flag, int CallingCode)
{
    /// <summary>The longest number that there is anywhere.</summary>
    const int MostDigits = 15;

    static PhoneNumberUtil Numbers => PhoneNumberUtil.GetInstance();

    public string Title => string.Create(CultureInfo.InvariantCulture, $"{Name} (+{CallingCode})");

    public int LongestNumber =>
        Numbers.GetMetadataForRegion(Code) is not { } region ? MostDigits
        : region.Mobile.PossibleLengthList.Where(length => length > 0).Concat([0]).Max() is > 0 and var most ? most
        : region.GeneralDesc.PossibleLengthList.Concat([MostDigits]).Max();

    /// <summary>First those that most players live in, then the others but for those that are shut out.</summary>
    public static List<PhoneCountry> All()
    {
        var consts = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts;
        var countries = Countries.All().ToDictionary(country => country.Code);
        var top = (consts?.top_countries ?? []).ConvertAll(code => code.ToUpperInvariant());
        var blocked = (consts?.blocked_countries ?? []).ConvertAll(code => code.ToUpperInvariant());
        return
        [
            .. top.Concat(countries.Keys.Except(blocked))
                .Distinct()
                .Where(countries.ContainsKey)
                .Select(code => new PhoneCountry(
                    code,
                    RunTimeTextFixer.Fix(countries[code].Name),
                    countries[code].Flag,
                    Numbers.GetCountryCodeForRegion(code)
                ))
                .Where(country => country is { Name: not "", CallingCode: > 0 }),
        ];
    }

    /// <summary>In the form that the server takes, or none if it is no mobile number of this country.</summary>
    public string? ReadNumber(string typed)
    {
        try
        {
            var number = Numbers.Parse(typed, Code);
            return
                Numbers.IsValidNumberForRegion(number, Code)
                && Numbers.GetNumberType(number) is PhoneNumberType.MOBILE or PhoneNumberType.FIXED_LINE_OR_MOBILE
                ? Numbers.Format(number, PhoneNumberFormat.E164)
                : null;
        }
        catch (NumberParseException)
        {
            return null;
        }
    }
}
