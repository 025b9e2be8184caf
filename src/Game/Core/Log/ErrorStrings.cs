namespace Fivelane.Game;

/// <summary>One line of text for each kind of mistake, under a code of three letters. The caller logs it.</summary>
public static class ErrorStrings
{
    /// <summary>The maximum itself is no valid index.</summary>
    public static string IndexOutOfRange(int index, string name, int minimum, int maximum) =>
        $"Error OOR - recieved an {(string.IsNullOrEmpty(name) ? "" : $"'{name}' ")}index with an invalid value of {index}(outside range of {minimum} to {maximum - 1})";

    public static string FunctionNotInitialized(string function, string owner) =>
        $"Error NIN - attempt to call function '{function}.{owner}' befores it was full initialized";

    public static string ValueUnexpected<T>(T value, string name) =>
        $"Error EXV - recieved unexpected value for '{name}' of '{value}'  {Note<T>()}";

    /// <summary>Here the maximum is still valid.</summary>
    public static string ValueOutOfRange<T>(T value, string name, T maximum) where T : struct =>
        $"Error OOR - recieved a '{name}' with a value of {value} out the expected range of {default(T)} to {maximum}  {Note<T>()}";

    public static string ValueNull<T>(T? first, string firstName, T? second, string secondName, string parentName = "") where T : EngineObject
    {
        string type = typeof(T).Name;
        string text = (first.Exists(), second.Exists()) switch
        {
            (false, false) => $"Error NLS - recieved two null {type}-type variables named '{firstName}' and '{secondName}'",
            (true, true) => $"Error NNL - the function ValueNull was passed two NOT Null {type}-type variables named '{firstName}' and '{secondName}' - double check the error-handling functions that incorrectly said one of these values was null",
            (false, _) => $"Error NUL - recieved null {type}-type variable named '{firstName}'",
            _ => $"Error NUL - recieved null {type}-type variable named '{secondName}'",
        };
        return parentName == "" ? text : $"{text} under parent named '{parentName}'";
    }

    static string Note<T>() => $"(variable type: {typeof(T).Name})";
}
