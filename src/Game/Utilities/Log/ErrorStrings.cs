namespace Fivelane.Game;

/// <summary>The texts of diagnostic lines for faults that many classes share. They only build the text; callers log it.</summary>
public static partial class ErrorStrings
{
    public static string TypeName<T>() => typeof(T).Name;

    public static string VariableTypeNote<T>(bool inParentheses = true) =>
        inParentheses ? $"(variable type: {TypeName<T>()})" : $"variable type: {TypeName<T>()}";

    public static string WithArticle(string word) => (word is ['a' or 'e' or 'i' or 'o' or 'u', ..] ? "an " : "a ") + word;
    public static bool IsEmptyText(string? text) => string.IsNullOrEmpty(text);

    /// <summary>Mind that the maximum is the first index too many.</summary>
    public static string IndexOutOfRange(int index, string? name, int minimum, int maximum) =>
        $"Error OOR - recieved an {(IsEmptyText(name) ? "" : $"'{name}' ")}index with an invalid value of {index}"
        + $"(outside range of {minimum} to {maximum - 1})";

    public static string IndexOutOfRange(int index, string? name, int maximum) => IndexOutOfRange(index, name, 0, maximum);
    public static string IndexOutOfRange(int index, int maximum) => IndexOutOfRange(index, null, 0, maximum);
    public static string IndexOutOfRange(int index, int minimum, int maximum) => IndexOutOfRange(index, null, minimum, maximum);
    public static string IndexOutOfRange<T>(int index, T[] array) => IndexOutOfRange(index, null, 0, array.Length);
    public static string IndexOutOfRange<T>(int index, int minimum, T[] array) => IndexOutOfRange(index, null, minimum, array.Length);
    public static string IndexOutOfRange<T>(int index, string? name, T[] array) => IndexOutOfRange(index, name, 0, array.Length);

    public static string FunctionNotInitialized(string function) =>
        $"Error NIN - attempt to call function '{function}' befores it was full initialized";
    public static string FunctionNotInitialized(string function, string owner) => FunctionNotInitialized($"{function}.{owner}");

    // The function comes first here too, but the text names the owner first.
    public static string FunctionAlreadyInitialized(string function) => $"Error AIN - attempt to initalize '{function}' more than once";
    public static string FunctionAlreadyInitialized(string function, string owner) => FunctionAlreadyInitialized($"{owner}.{function}");
    public static string FunctionNotOverriden(string function) =>
        $"Error NOR - the function '{function}' was NOT overriden by a subclass as expected";
    public static string FunctionNotOverriden(string function, string owner) => FunctionNotOverriden($"{owner}.{function}");

    public static string NullButton() => "Error UHB - attempt to activate a null button";

    /// <param name="button">The scene object, its transform or one of its components.</param>
    public static string UncodedButton(EngineObject? button) => button.Exists()
        ? $"Error UHB - attempt to activate button named '{button.Name}' when no code has been written to handle what that button does when activated"
        : NullButton();

    public static string NoComponentFound<T>(SceneObject? owner) =>
        $"Error UFC - unable to find a {TypeName<T>()} Component under Stagepiece " + (owner.Exists() ? $"named {owner.Name}"
            : "- because the Stagepiece was null!");

    public static string ParseFailed<T>(string text, string name) =>
        $"Erorr UPA - unable to parse '{name}'s value of {text} into {WithArticle(TypeName<T>())}";
    public static string ParseFailed<T>(string part, string name, string whole) =>
        $"Erorr UPA - unable to parse part of '{name}'s, specifically {part} into {WithArticle(TypeName<T>())},({name}'s whole value was '{whole}'";

    public static string Impossible() => "Error IMP - the impossible has happened!  REPENT!!";
}
