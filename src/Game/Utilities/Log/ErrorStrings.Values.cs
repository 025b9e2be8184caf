using static Fivelane.Game.ValueText;

namespace Fivelane.Game;

public static partial class ErrorStrings
{
    public static string ValueUneven(float value, string name) => $"Error UEV - recieved uneven integer value of {Of(value)} for '{name}'";
    public static string ValueUneven(int value, string name) => $"Error UEI - recieved uneven integer value of {value} for '{name}'";

    public static string UnableToFind<T>(string searchName, string? parentName = null) =>
        $"Error UFD - unable to find a {TypeName<T>()}{Under(parentName)} using search-name '{searchName}'";

    /// <param name="_">Only fixes the type.</param>
    public static string UnableToFind<T>(T? _, string searchName, string? parentName = null) => UnableToFind<T>(searchName, parentName);

    public static string UnableToFind<T>(string searchName, int count, string? parentName = null) =>
        $"Error UFD - unable to find {count} {TypeName<T>()}/s{Under(parentName)} using search-name '{searchName}'";

    public static string UnableToFind<T>(string searchName, int expected, int found, string? parentName = null) =>
        $"Error UFD - found {found} instead of {expected} {TypeName<T>()}/s{Under(parentName)} using search-name '{searchName}'";

    public static string UnableToFindInList<T>(T value, string name, string listName) =>
        $"Error ULV - unable to find '{name}' of value '{Of(value)}' under list named '{listName}'  {VariableTypeNote<T>()}";

    public static string UnexpectedDuplicate<T>(T value, string name, string parentName, int index = -1) =>
        $"Error DUP - a duplicate '{name}' value of {Of(value)} was found under "
        + $"'{parentName}'{(index == -1 ? "" : $" at index {index}")}  {VariableTypeNote<T>()}";

    public static string AttemptToAddDuplicate<T>(T value, string name, string listName) =>
        $"Error ARL - attempt to add ANOTHER '{name}' with a value of {Of(value)} to the list '{listName}', "
        + $"which already contained a {Of(value)}   {VariableTypeNote<T>()}";

    public static string ActedAlreadyOn<T>(T value, string name, string verb) =>
        $"Error ACT - attempt to {verb} already {verb}ed '{Of(value)}' named '{name}'  {VariableTypeNote<T>()}";

    public static string CaseUnhandled<T>(T value, string name, string function) =>
        $"Error UHA - a case statement in function named '{function}' does not yet contain code to handle the case of '{Of(value)}' "
        + $"for the variable named {name}  {VariableTypeNote<T>()}";

    public static string ValueUnexpected<T>(T value, string name) =>
        $"Error EXV - recieved unexpected value for '{name}' of '{Of(value)}'  {VariableTypeNote<T>()}";

    /// <summary>The maximum is shown as it is.</summary>
    public static string ValueOutOfRange<T>(T value, string name, T minimum, T maximum) =>
        $"Error OOR - recieved a '{name}' with a value of {Of(value)} "
        + $"out the expected range of {Of(minimum)} to {Of(maximum)}  {VariableTypeNote<T>()}";
    public static string ValueOutOfRange<T>(T value, string name, T maximum) where T : struct => ValueOutOfRange(value, name, default, maximum);

    public static string ValuesUnequal<T>(T first, string firstName, T second, string secondName) =>
        $"Error UEQ - the variables '{firstName}' and '{secondName}' were NOT equal as expected"
        + $"(their values were {Of(first)} and {Of(second)} respectively,  {VariableTypeNote<T>()}";

    /// <param name="_">Only fixes the type.</param>
    public static string ValueNull<T>(T? _, string name, string? parentName = null) =>
        $"Error NUL - recieved null {TypeName<T>()}-type variable named '{name}'{(IsEmptyText(parentName) ? "" : $" under parent {parentName}")}";

    /// <summary>Names whichever of the two is missing.</summary>
    public static string ValueNull<T>(T? first, string firstName, T? second, string secondName, string? parentName = null)
    {
        string text = (IsMissing(first), IsMissing(second)) switch
        {
            (true, true) => $"Error NLS - recieved two null {TypeName<T>()}-type variables named '{firstName}' and '{secondName}'",
            (true, false) => ValueNull(first, firstName),
            (false, true) => ValueNull(second, secondName),
            _ =>
                $"Error NNL - the function ValueNull was passed two NOT Null {TypeName<T>()}-type variables "
                + $"named '{firstName}' and '{secondName}' - "
                + "double check the error-handling functions that incorrectly said one of these values was null",
        };
        return IsEmptyText(parentName) ? text : $"{text} under parent named '{parentName}'";
    }

    static string Under(string? parentName) => parentName is null ? "" : $" under '{parentName}'";
    static bool IsMissing<T>(T? value) => value is null || value is EngineObject o && !o.Exists();
}
